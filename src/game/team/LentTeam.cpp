#include "game/team/LentTeam.h"

#include "framework/network/NetworkSystem.h"
#include "framework/network/Unprompted.h"
#include "framework/saves/SaveHelper.h"
#include "game/account/AccountEvents.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamDraft.h"

namespace vextor {
namespace {

struct MainTeamLent {
  int tag = TEAM_TAG_NONE;
  std::vector<int64_t> own, others;
  std::vector<int64_t> before;  // whom the server had until then: the player's own, or others that it did not give back

  bool MayHaveSeated(const std::vector<int64_t>& heroes) const { return heroes == others || heroes == before; }
};

ServerTeamData& Teams() { return Mirror<ServerTeamData>(); }

Path LentFile() { return SaveHelper::PlayerFile(Mirror<ServerPlayerData>().guid(), "MainTeam.data"); }
Result<MainTeamLent> Lent() { return SaveHelper::GetData<MainTeamLent>(LentFile(), SaveForm::Enciphered); }
void Remember(const MainTeamLent& lent) { SaveHelper::SetData(LentFile(), lent, SaveForm::Enciphered); }

/// The server has refused the others, who may yet be seated for good.
void ForgetOthers() {
  auto lent = Lent();
  if (!lent || lent->before == lent->own) return Remove(LentFile());
  lent->others = lent->before;
  Remember(*lent);
}

void GiveBack(TeamInfo team, const std::vector<int64_t>& own) {
  const Unprompted byItself;
  team.heroes = own;
  Teams().SendSubmitTeam(TeamDraft::Of(team).ToStore());
}

}  // namespace

LentTeam::LentTeam() {
  life_.Keep(RegisterEvent(OnReconnected, [] {
    if (IsFile(LentFile())) Teams().RequireData();
  }));
}

void LentTeam::Lend(const std::vector<int64_t>& others, const Action& ask) {
  const TeamInfo *main = Teams().GetTeamInfoByTag(Teams().MainTag()),
                 *stored = Teams().GetServerTeamInfoByTag(Teams().MainTag());
  // The server may already take another team for the main one.
  const bool switching = !NetworkSystem::Instance().UnderWay<GameMessage_CGSetMainTeamTag>().empty();
  if (!main || (!switching && stored && stored->heroes == others)) return ask();
  MainTeamLent lent{*main->tag, main->heroes, others, (stored ? *stored : *main).heroes};
  if (const auto before = Lent(); before && before->tag == lent.tag && before->MayHaveSeated(lent.own))
    lent.own = before->own;  // the server has refused to take them back so far
  Remember(lent);
  TeamInfo team = *main;
  team.heroes = others;
  if (!Teams().SendSubmitTeam(team)) return;
  fight_ = [ask, team, own = lent.own] {
    if (Teams().MainTag() == *team.tag) ask();  // else a switch from before has only now been answered
    GiveBack(team, own);
  };
}

bool LentTeam::OnStored(int result, const TeamInfo& team) {
  if (!team.tag.Has()) return false;  // the server has spoken unasked
  const Action fight = std::exchange(fight_, {});
  if (fight && result == 0) fight();
  if (fight && result != 0) ForgetOthers();
  if (!fight && result == 0) {
    if (const auto lent = Lent(); lent && lent->tag == *team.tag)
      Remove(LentFile());  // what has just been stored counts
  }
  return fight && result == 0;
}

void LentTeam::TakeBack() {
  if (NetworkSystem::Instance().UnderWay<GameMessage_CGSubmitTeam>().empty()) fight_ = {};  // the answer is lost
  if (fight_) return;
  const auto lent = Lent();
  const TeamInfo* stored = lent ? Teams().GetServerTeamInfoByTag(lent->tag) : nullptr;
  if (!stored || stored->heroes == lent->own || !lent->MayHaveSeated(stored->heroes)) return Remove(LentFile());
  GiveBack(*stored, lent->own);
}

}  // namespace vextor
