#include "game/team/StartingTeam.h"

#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"

namespace vextor {
namespace {

std::vector<int64_t> MembersOfTag(TeamTag tag) {
  const TeamInfo* team = Mirror<ServerTeamData>().GetTeamInfoByTag(tag);
  return team ? std::vector<int64_t>(team->heroes) : std::vector<int64_t>();
}

void FillIn(TeamDraft& team, int pos, const auto& owned) {
  if (team.GuidAt(pos) < 1) team.Put(pos, StoredTeam(TEAM_TAG_ONE).GuidAt(pos));
  if (team.GuidAt(pos) < 1 && !owned.empty()) team.Put(pos, owned.front()->GetGUID());
}

}  // namespace

TeamDraft StoredTeam(TeamTag tag) {
  const TeamInfo* stored = Mirror<ServerTeamData>().GetTeamInfoByTag(tag);
  if (!stored) stored = Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_ONE);
  TeamDraft team = stored ? TeamDraft::Of(*stored) : TeamDraft{};
  team.tag = tag;
  return team;
}

TeamDraft LocalDefaultTeam(TeamTag tag, std::optional<int> saveKey) {
  TeamDraft team = StoredTeam(tag);
  if (saveKey) {
    auto saved = GetLocalTeam(std::to_string(*saveKey));
    if (std::ranges::none_of(saved, [](int64_t guid) { return guid > 0; })) saved = MembersOfTag(TEAM_TAG_NONE);
    if (!saved.empty()) team.heroes = saved;
  }
  if (team.heroes.empty()) team.heroes = MembersOfTag(TEAM_TAG_ONE);
  FillIn(team, leaderSlot, Mirror<ServerHeroData>().GetLeaderHeroList());
  FillIn(team, godBeastSlot, Mirror<ServerHeroData>().GetGodBeastList());
  return team;
}

std::vector<int64_t> GetLocalTeam(const std::string& key) {
  const auto& saves = Mirror<UserClientData>().localTeam;
  const auto saved = saves.find(key);
  if (saved == saves.end()) return {};

  std::vector<int64_t> team;
  for (const int64_t guid : saved->second) {
    const bool usable = Mirror<ServerHeroData>().GetHeroBaseByGuid(guid) && std::ranges::count(team, guid) == 0;
    team.push_back(usable ? guid : 0);
  }
  return team;
}

void UpDataLocalTeam(int saveKey, const TeamDraft& team) {
  if (team.heroes.empty()) return;
  const std::string key = std::to_string(saveKey);
  const std::vector<int64_t> before = GetLocalTeam(key);
  std::vector<int64_t> heroes = team.heroes;
  for (size_t pos = 0; pos < std::min(heroes.size(), before.size()); ++pos) {
    if (!team.own.Has(pos) && !team.HeroInTeam(before[pos])) heroes[pos] = before[pos];
  }
  Mirror<UserClientData>().UpdateLocalTeam(key, std::move(heroes));
}

}  // namespace vextor
