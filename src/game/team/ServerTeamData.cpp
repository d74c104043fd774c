#include "game/team/ServerTeamData.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Answered.h"
#include "framework/network/GameMessageDispatcher.h"
#include "framework/network/NetworkSystem.h"
#include "framework/network/Send.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/team/TeamEvents.h"
#include "game/team/TeamRules.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {
namespace {

const TeamInfo* Find(const std::map<int, TeamInfo>& teams, int tag) {
  const auto team = teams.find(tag);
  return team == teams.end() ? nullptr : &team->second;
}

}  // namespace

void ServerTeamData::RequireData() const {
  Send(GameMessage_CGFetchTeam{.playerguid = Mirror<ServerPlayerData>().guid()});
}

void ServerTeamData::InitDataFromServer(const GameMessage_GCFetchTeamRet& reply) {
  const TeamTag before = std::exchange(curTeamTag, TeamTag{*reply.mainteamtag});
  serverTeams_.clear();
  for (const TeamInfo& team : reply.team_info_list) UpdateServerTeam(team);
  teams_ = serverTeams_;
  CheckTeamMsg();
  lent_.TakeBack();
  const bool unanswered = std::exchange(switching_, false);
  if (unanswered || curTeamTag != before) InvokeEvent(OnMainTeamRefused);
}

void ServerTeamData::CheckTeamMsg() {
  const TeamInfo* one = GetTeamInfoByTag(TEAM_TAG_ONE);
  if (!one || std::ssize(teams_) > TEAM_TAG_PVC_DEFENSE) return;

  for (int tag = TEAM_TAG_ONE; tag <= TEAM_TAG_PVC_DEFENSE; ++tag) {
    if (const auto known = serverTeams_.find(tag); known != serverTeams_.end()) {
      if (IsUnnamed(known->second)) known->second.name = DefaultTeamName(tag);
      UpdateTeam(known->second);
    } else if (tag != TEAM_TAG_PVC_DEFENSE) {
      AddNull(*one, tag);
    }
  }
}

void ServerTeamData::AddNull(const TeamInfo& teamOne, int tag) {
  std::vector<int64_t> leaderAndBeast = teamOne.heroes;
  for (size_t slot = firstHeroSlot; slot < leaderAndBeast.size(); ++slot) leaderAndBeast[slot] = 0;
  UpdateTeam({.tag = tag, .name = DefaultTeamName(tag), .heroes = leaderAndBeast});
}

const TeamInfo* ServerTeamData::GetTeamInfoByTag(int tag) const { return Find(teams_, tag); }
const TeamInfo* ServerTeamData::GetServerTeamInfoByTag(int tag) const { return Find(serverTeams_, tag); }

bool ServerTeamData::SendSubmitTeam(const TeamInfo& team) { return Send(GameMessage_CGSubmitTeam{.team_info = team}); }

void ServerTeamData::OnSubmitTeamRET(int result, const TeamInfo& team) {
  const bool lent = lent_.OnStored(result, team);
  if (result != 0) {
    const TeamInfo *shown = GetTeamInfoByTag(team.tag), *stored = GetServerTeamInfoByTag(team.tag);
    if (shown && stored && shown->heroes != stored->heroes) RequireData();  // the player is to see who would fight
    return ShowError(result);
  }
  if (!team.tag.Has()) return PostEvent(MessageDefine::OnUnpdateTeam);
  UpdateServerTeam(team);
  if (lent) return;
  UpdateTeam(team);
  lent_.TakeBack();
  PostEvent(MessageDefine::OnUnpdateTeam, team);
}

void ServerTeamData::SendSetMainTeamTag(TeamTag tag) { switching_ |= Send(GameMessage_CGSetMainTeamTag{.tag = tag}); }

void ServerTeamData::OnSetMainTeamTagRET(int result) {
  const auto asked = Answered<GameMessage_CGSetMainTeamTag>();
  if (result != 0) ShowError(result);
  if (result == 0 && asked.tag.Has()) UpdateMainTeamTag(TeamTag{*asked.tag});
  switching_ = !NetworkSystem::Instance().UnderWay<GameMessage_CGSetMainTeamTag>().empty();
  if (switching_) return;  // the latest prevails
  if (result != 0) return InvokeEvent(OnMainTeamRefused);
  PostEvent(MessageDefine::OnChangeMainTeamRet);
}

void ServerTeamData::SubMitTeam(TeamTag tag) {
  const TeamInfo* team = GetTeamInfoByTag(tag);
  if (team && !GetServerTeamInfoByTag(tag)) SendSubmitTeam(*team);
}

int ServerTeamData::GetOneTeamLeaderConfigID() const {
  const TeamInfo* one = GetTeamInfoByTag(TEAM_TAG_ONE);
  const auto leader =
      one && !one->heroes.empty() ? Mirror<ServerHeroData>().GetLeaderHero(one->heroes[leaderSlot]) : nullptr;
  return leader ? leader->GetConfigId() : 0;
}

void ServerTeamData::FirstTimeChangeOneTeamName() {
  const auto one = teams_.find(TEAM_TAG_ONE);
  if (one == teams_.end() || one->second.name != "T1") return;
  one->second.name = DefaultTeamName(TEAM_TAG_ONE);
  SendSubmitTeam(one->second);
  UpdateServerTeam(one->second);
}

void ServerTeamData::SetSecreAreaTeamInfo(const TeamInfo* team, std::optional<SecretAreaRoom> blessed) {
  if (!team) team = GetTeamInfoByTag(curTeamTag);
  if (!team) return;
  secretAreaTempTeam_ = *team;
  if (!blessed) return;

  auto& own = blessTeamInfo.emplace(TeamInfo{.heroes = secretAreaTempTeam_->heroes}).heroes;
  if (blessed->playerCount <= 1) return;
  if (blessed->isLeader) {
    own.resize(std::min(own.size(), firstHeroSlot + 2));
  } else if (own.size() > firstHeroSlot) {
    own.erase(own.begin() + firstHeroSlot);
  }
}

void UpdataTeamDetailInfo(const TeamDetailInfo& team) {
  if (team.leader.Has()) UpdataLeaderHeroList(team.leader);
  if (team.godbeast.Has()) UpdataGodBeast(team.godbeast);
  UpdataNormalHeroListOneByOne(team.heroes);

  TeamInfo members{.tag = *team.tag};
  if (team.leader.Has()) members.heroes.push_back(team.leader->guid);
  if (team.godbeast.Has()) members.heroes.push_back(team.godbeast->guid);
  for (const HeroInfo& hero : team.heroes) members.heroes.push_back(hero.guid);
  Mirror<ServerTeamData>().UpdateTeam(members);
}

}  // namespace vextor
