/*
 * Brings a finished battle to its result window. SendStoryResult and SendPlotResult report the end
 * to the server and mark the mode with bSendLeaveScene; OnLeaveSceneRET passes the answer to a
 * story report on through OnResultAnswered. The handlers of a verdict turn it into a BattleEndArg,
 * or hand it to the real-time result directly, and most of them first tell the mode through
 * CheckAvatarsWin who has won. The arena keeps its verdict in the mode as well, because its tier
 * popup follows only after the result.
 */
#include "game/battle/mode/BattleOutcomes.h"

#include "engine/Capped.h"
#include "engine/lua/Override.h"
#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/arena/ArenaMessages.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleManager.h"
#include "game/battle/PlotOutcome.h"
#include "game/battle/Verdicts.h"
#include "game/battle/mode/ModBattle.h"
#include "game/biography/PlotConditions.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/city/CityArgs.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/instance/InstanceMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/ServerPVPData.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryMessages.h"
#include "game/tower/TowerMessages.h"

namespace vextor {
namespace {

void ShowResult(const ModBattle& mod, BattleEndArg outcome) {
  // The win is read before the outcome is moved into the window's call; the other way round it
  // would be read from a moved-from object.
  mod.CheckAvatarsWin(outcome.IsWin());
  OnBattleEndResult(std::move(outcome));
}

/// Counted from 1; 0 for a step without choices.
std::optional<int> PlotOptionOf(const ModBattle& mod, int storyId) {
  const PlotPointConectDataTable* link = Table<PlotDataSet>().GetPlotPointConectDataTable(storyId);
  if (!link) return 0;
  for (int index = 0; index < std::ssize(link->optionList); ++index) {
    // The first option that passes both checks wins, so the order in the table matters. A match at
    // index 0 is reported as 1, which keeps 0 free for a step without a record.
    if (CheckOption(mod, *link, index) && CheckCondition(*link, index)) return index + 1;
  }
  LogSystem::Error("该战斗剧情结点未匹配到选项{0}", link->id);
  // Empty is not the same as 0: SendPlotResult sends a 0 but gives the battle up without a result
  // on empty.
  return {};
}

}  // namespace

void SendStoryResult(ModBattle& mod) {
  GameMessage_CGLeaveScene request{.config_id = mod.config_id,
                                   .result = mod.isWin ? SCENE_STATE_FINISH : SCENE_STATE_FAIL};
  // Statistics travel only if the end message came and its own flag says that they were kept.
  if (mod.endMsg && mod.endMsg->stat->isStatistics) request.stat = *mod.endMsg->stat;
  const auto& heros = mod.initMsg.heros;
  const auto assist = std::ranges::find_if(heros, [](const BattleHeroInfo& hero) { return *hero.isAssist; });
  // The request counts positions one lower than the hero record: an assistant at position 3 is
  // sent as 2. Without an assistant the field keeps its default.
  if (assist != heros.end()) request.assistheropos = CappedDifference(*assist->pos, 1);
  mod.bSendLeaveScene = true;
  Send(request);
  InvokeEvent(OnStoryMomentOver);
}

void OnLeaveSceneRET(const GameMessage_GCLeaveSceneRET& reply) {
  // A reply with result 0 but no sceneinfo ends here too, so the receiver can get code 0 beside an
  // empty outcome.
  if (reply.result != 0 || !reply.sceneinfo.Has()) return OnResultAnswered({}, reply.result);
  BattleEndArg outcome = SceneEarnings(reply, BattleEndModType::Normal);
  outcome.levelStarList = reply.star_conditions;
  OnResultAnswered(outcome, 0);
}

void SendPlotResult(ModBattle& mod) {
  const BiographyPtr biography = Mirror<ServerBiographyList>().GetCurPlotStory();
  const auto option = biography ? PlotOptionOf(mod, biography->storyId()) : std::nullopt;
  // Tests whether there is an option at all, not its value. Past this line the biography is known
  // to exist, since without one the option is empty.
  if (!option) return BattleManager::Instance().AbandonWithoutResult();
  mod.storyInfoDataTable = Table<PlotDataSet>().GetPlotStoryInfoDataTable(biography->storyId());
  mod.bSendLeaveScene = true;
  SendPlotInstanceFightResult(*option, ResultCode(mod.isWin));
}

void ShowTestResult(ModBattle& mod) {
  ShowResult(mod, {.result = ResultCode(mod.isWin), .battleEndModType = BattleEndModType::isTest});
  InvokeEvent(OnStoryMomentOver);
}

void InfiniteTowerbattleend(ModBattle& mod, const GameMessage_GCInfiniteTowerFightResultRET& verdict) {
  ShowResult(mod, Earnings(verdict, BattleEndModType::isTower));
}

void OnEndOfChallenge(ModBattle& mod, const GameMessage_GCInstanceFightResultRET& verdict) {
  // The stars come from the verdict itself and are added to what SceneEarnings has filled in.
  BattleEndArg outcome = SceneEarnings(verdict, BattleEndModType::Challenge);
  outcome.levelStarList = verdict.star_conditions;
  ShowResult(mod, std::move(outcome));
}

void OnEndOfAnabasisInstanceFight(ModBattle& mod, const GameMessage_GCAnabasisInstanceFightResultRET& verdict) {
  ShowResult(mod, SceneEarnings(verdict, BattleEndModType::isExpedtion));
}

void OnEndOfPVP(ModBattle& mod, const GameMessage_GCInvitePVPFightResultRET& verdict) {
  // The verdict names a team, not success or failure, so the result depends on which side this
  // client plays.
  ShowResult(mod,
             {.result = ResultCode(Side{*verdict.winteam} == mod.teamId), .battleEndModType = BattleEndModType::isPVC});
}

void OnEndOfFetchPVP(ModBattle& mod, const GameMessage_GCPVPFightResultRET& verdict) {
  // Stored in the mode because OnEndBack reads isWin later to choose between WIN and LOSE.
  mod.isWin = verdict.succeed == BATTLE_SUCESS;
  mod.CheckAvatarsWin(mod.isWin);
  OnBattlePVPEndResult(mod.isWin, *verdict.rewards->normal, verdict);
}

void OnEndOfPVCArena(ModBattle& mod, const GameMessage_GCPVCFightResultRET& verdict) {
  // Every code below BATTLE_FAIL counts as a win here, not just a single success value.
  mod.CheckAvatarsWin(verdict.succeed < BATTLE_FAIL);
  // Stored before the window check, so that a verdict arriving while the result window is open
  // still replaces the one that showTier will read.
  mod.fightResult = verdict;
  if (Windows().IsEnforceWindowOpen(EnforceWindowPage::BattleEndNewWindow)) return;
  // Captures nothing and looks the mode up when it is called: by then the battle may be gone or
  // hold another kind of result, and in both cases nothing is shown.
  const auto showTier = [] {
    ModBattle* arena = BattleRoom::Find<ModBattle>();
    const auto* latest = arena ? arena->fightResult.As<GameMessage_GCPVCFightResultRET>() : nullptr;
    if (latest) BattleEntEvents(*arena, *latest);
  };
  OnBattleEndResult(
      {.result = verdict.succeed, .battleEndModType = BattleEndModType::isPVC, .battleEndEvent = showTier});
}

void BattleEntEvents(ModBattle& mod, const GameMessage_GCPVCFightResultRET& verdict) {
  // A script's override comes first; if there is one, the steps below are left to it.
  if (Overridden<"ModBattle_PVCClass.BattleEntEvents">(&mod, EventArgs(verdict))) return;
  if (mod.modType != ModType::Battle_PVCClass) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::PVCLevelPromoteWindow, verdict);
}

void OnEndOfTrainArena(ModBattle& mod, const GameMessage_GCPVCTrainFightResultRET& verdict) {
  ShowResult(mod, Earnings(verdict, BattleEndModType::isPVC));
}

void OnSearchGodFightEnd(ModBattle&, const GameMessage_GCSearchGodsFightResultRET& verdict) {
  // Unlike its neighbours, this one goes straight to the window without CheckAvatarsWin.
  OnBattleEndResult(Earnings(verdict, BattleEndModType::isPVC));
}

void OnEndBack(ModBattle& mod) {
  // The duel's data is cleared before the move to the city is posted, which opens the PVP page
  // there.
  Mirror<ServerPVPData>().ClearData();
  const StoryFightEndArgs way{.end = mod.isWin ? FightEndParam::WIN : FightEndParam::LOSE,
                              .windowPage = WindowPage::PVPMainWindow};
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity, .args = way});
}

}  // namespace vextor
