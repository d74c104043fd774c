#include "game/instance/Onlookers.h"

#include "game/instance/InstanceRequests.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/team/StartingTeam.h"

namespace vextor {

void Onlookers::InitAudience() {
  guids = GetLocalTeam(ObTeamSaveKey());
  SendMsgAskWatchPosition();
}

void Onlookers::Save() const { Mirror<UserClientData>().UpdateLocalTeam(ObTeamSaveKey(), guids); }

bool Onlookers::HasVacancy() const {
  for (size_t place = 0; place < places.size(); ++place) {
    if (places[place].status == ExpStatus::EmptyOpen && (place >= guids.size() || guids[place] == 0)) return true;
  }
  return false;
}

bool Onlookers::AnyFightsIn(const TeamDraft& team) const {
  return std::ranges::any_of(team.heroes, [this](int64_t guid) { return Watches(guid); });
}

void Onlookers::RemoveFightersOf(const TeamDraft& team) {
  std::erase_if(guids, [&](int64_t guid) { return guid != 0 && team.HeroInTeam(guid); });
}

std::vector<int64_t> Onlookers::SeatedInTurn() const {
  std::vector<int64_t> seated;
  auto next = guids.begin();
  for (const ExpHeroPosInfo& place : places)
    seated.push_back(place.status == ExpStatus::EmptyOpen && next != guids.end() ? *next++ : 0);
  return seated;
}

void Onlookers::Enter(const TeamDraft& team) const {
  Save();
  Mirror<UserClientData>().UpdateLocalTeam(std::to_string(fight.instanceId), team.heroes);
  SendMsgEnterActivityInstance(fight.instanceId, fight.sceneId, fight.sceneType, guids);
}

}  // namespace vextor
