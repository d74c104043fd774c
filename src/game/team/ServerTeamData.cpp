#include "game/team/ServerTeamData.h"

#include "framework/event/EventSystem.h"
#include "framework/network/GameMessageDispatcher.h"
#include "framework/network/NetworkSystem.h"
#include "framework/network/Send.h"
#include "framework/saves/SaveHelper.h"
#include "game/account/AccountEvents.h"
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

/// The device remembers whose place others have taken until the server is known to have them back.
struct MainTeamLent {
  int tag = TEAM_TAG_NONE;
  std::vector<int64_t> own, others;
  std::vector<int64_t> before;  // whom the server had until then: the player's own, or others that it did not give back

  bool MayHaveSeated(const std::vector<int64_t>& heroes) const { return heroes == others || heroes == before; }
};

Path LentFile() { return SaveHelper::PlayerFile(Mirror<ServerPlayerData>().guid(), "MainTeam.data"); }

Result<MainTeamLent> Lent() { return SaveHelper::GetData<MainTeamLent>(LentFile(), SaveForm::Enciphered); }

/// The server has refused the others, who may yet be seated for good.
void ForgetOthers() {
  auto lent = Lent();
  if (!lent || lent->before == lent->own) return Remove(LentFile());
  lent->others = lent->before;
  SaveHelper::SetData(LentFile(), *lent, SaveForm::Enciphered);
}

}  // namespace

ServerTeamData::ServerTeamData() {
  life_.Keep(RegisterEvent(OnReconnected, [this] {
    ForgetSent();
    if (IsFile(LentFile())) RequireData();
  }));
}

/// The replies went with the last connection.
void ServerTeamData::ForgetSent() {
  if (NetworkSystem::Instance().UnderWay<GameMessage_CGSubmitTeam>().empty()) onOthersStored_ = {};
  if (!std::exchange(sentTags_, {}).empty()) InvokeEvent(OnMainTeamRefused);
}

void ServerTeamData::RequireData() const {
  Send(GameMessage_CGFetchTeam{.playerguid = Mirror<ServerPlayerData>().guid()});
}

void ServerTeamData::InitDataFromServer(const GameMessage_GCFetchTeamRet& reply) {
  const TeamTag before = std::exchange(curTeamTag, TeamTag{*reply.mainteamtag});
  serverTeams_.clear();
  for (const TeamInfo& team : reply.team_info_list) UpdateServerTeam(team);
  teams_ = serverTeams_;
  CheckTeamMsg();
  ForgetSent();
  TakeMainTeamBack();
  if (curTeamTag != before) InvokeEvent(OnMainTeamRefused);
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

void ServerTeamData::SendSetMainTeamTag(TeamTag tag) {
  if (Send(GameMessage_CGSetMainTeamTag{.tag = tag})) sentTags_.push_back(tag);
}

void ServerTeamData::SendWithOthers(const std::vector<int64_t>& others, const Action& ask) {
  const TeamInfo *main = GetTeamInfoByTag(MainTag()), *stored = GetServerTeamInfoByTag(MainTag());
  const bool switching = !sentTags_.empty();  // the server may already take another team for the main one
  if (!main || (!switching && stored && stored->heroes == others)) return ask();
  TeamInfo own = *main, lent = *main;
  if (const auto before = Lent(); before && before->tag == *own.tag && before->MayHaveSeated(own.heroes))
    own.heroes = before->own;  // the server has refused to take them back so far
  lent.heroes = others;
  const MainTeamLent lending{own.tag, own.heroes, others, (stored ? *stored : own).heroes};
  SaveHelper::SetData(LentFile(), lending, SaveForm::Enciphered);
  if (!SendSubmitTeam(lent)) return;
  onOthersStored_ = [this, ask, own] {
    if (MainTag() == *own.tag) ask();  // else a switch from before has only now been answered
    SendSubmitTeam(own);
  };
}

void ServerTeamData::TakeMainTeamBack() {
  if (onOthersStored_) return;
  const auto lent = Lent();
  const TeamInfo* stored = lent ? GetServerTeamInfoByTag(lent->tag) : nullptr;
  if (!stored || stored->heroes == lent->own || !lent->MayHaveSeated(stored->heroes)) return Remove(LentFile());
  TeamInfo own = *stored;
  own.heroes = lent->own;
  SendSubmitTeam(own);
}

void ServerTeamData::OnSubmitTeamRET(int result, const TeamInfo& team) {
  const Action onOthersStored = team.tag.Has() ? std::exchange(onOthersStored_, {}) : Action();
  if (result != 0) {
    if (onOthersStored) ForgetOthers();
    const TeamInfo *shown = GetTeamInfoByTag(team.tag), *stored = GetServerTeamInfoByTag(team.tag);
    if (shown && stored && shown->heroes != stored->heroes) RequireData();  // the player is to see who would fight
    return ShowError(result);
  }
  if (!team.tag.Has()) return PostEvent(MessageDefine::OnUnpdateTeam);
  UpdateServerTeam(team);
  if (onOthersStored) return onOthersStored();
  UpdateTeam(team);
  if (const auto lent = Lent(); lent && lent->tag == *team.tag) Remove(LentFile());  // what has just been stored counts
  TakeMainTeamBack();
  PostEvent(MessageDefine::OnUnpdateTeam, team);
}

void ServerTeamData::OnSetMainTeamTagRET(int result) {
  const std::vector<TeamTag> sent = std::exchange(sentTags_, {});
  if (result != 0) {
    if (sent.size() != 1) RequireData();
    ShowError(result);
    return InvokeEvent(OnMainTeamRefused);
  }
  if (!sent.empty()) UpdateMainTeamTag(sent.back());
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
