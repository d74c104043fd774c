#include "game/arena/ArenaExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/windows/UIManager.h"
#include "game/arena/ArenaDataManage.h"
#include "game/arena/ArenaEvents.h"
#include "game/arena/ArenaMessages.h"
#include "game/arena/ArenaRequests.h"
#include "game/arena/ArenaWindowArgs.h"
#include "game/arena/ui/ArenaTeamWindows.h"
#include "game/arena/ui/CoachWindows.h"
#include "game/arena/ui/MatchWindow.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

/// What no control of these pages is bound to.
void ExportArenaPages(Client& client) {
  using Popup = TeamMatchSelectionWindow;
  client.Export<Popup>().Base<TeamPopup>().Function(
      "InitShow",
      [](Popup& popup, int trainId, const std::optional<TeamInfo>& team, const std::optional<TeamDetailInfo>& enemy) {
        popup.SetData(CoachFightArgs{trainId, enemy, team});
      });
  client.Export<CoachMatchWindow>().Base<SmartResWindow>().Members<&CoachMatchWindow::GetTrainItem>();
  client.Export<MatchWindow>()
      .Base<SmartResWindow>()
      .Members<&MatchWindow::ClearEnemyTeam, &MatchWindow::ClearEnemyPlayerTeam>()
      .Function("UpdateEnemyInfo",
                [](MatchWindow& page, const std::optional<PVCDefense>& robot) {
                  if (!robot) return LogSystem::Error("Enemy Info is NULL");
                  page.UpdateEnemyInfo(*robot);
                })
      .Function("OnClicklockAward", [](MatchWindow&) { Windows().ShowPopWarningByIndex("ANABASIS_BOX_RECEIVED"); })
      .Function("OnClickUnlockAward", [](MatchWindow&) { Windows().ShowPopWarningByIndex("ANABASIS_BOX_LOCK"); })
      .Function("OnClickGetAward", [](MatchWindow&) { SendMsgRequirePVCRewardDailyKill(); });
}

/// Scripts know it as a field of the record.
bool IsFightGetMsg(const ArenaDataManage&) {
  const auto* const page = dynamic_cast<const MatchWindow*>(Windows().GetCurPageWindow());
  return page && page->IsForFight();
}

void ExportReplies(Client& client) {
  NameMessageRecords(client, {{"CGPVCGetBaseInfo", GameMessage_GCPVCGetBaseInfoRET::messageId},
                              {"GCPVCGetDetailInfoRET", GameMessage_GCPVCGetDetailInfoRET::messageId},
                              {"GCPVCChangeDefineTeamRET", GameMessage_GCPVCChangeDefenseTeamRET::messageId},
                              {"GCPVCFightRET", GameMessage_GCPVCFightRET::messageId},
                              {"GCPVCChangeEnemyRET", GameMessage_GCPVCChangeEnemyRET::messageId},
                              {"CGPVCChangeEnemyRET", GameMessage_GCPVCChangeEnemyRET::messageId},
                              {"GCPVCRewardDailyKillRET", GameMessage_GCPVCRewardDailyKillRET::messageId},
                              {"GCPVCGetTrainInfoRET", GameMessage_GCPVCGetTrainInfoRET::messageId},
                              {"GCPVCTrainFightRET", GameMessage_GCPVCTrainFightRET::messageId},
                              {"GCPVCFightResultRET", GameMessage_GCPVCFightResultRET::messageId},
                              {"GCPVCTrainFightResultRET", GameMessage_GCPVCTrainFightResultRET::messageId},
                              {"GCPVCGetBoxRewardRET", GameMessage_GCPVCGetBoxRewardRET::messageId},
                              {"GCPVCGetAllRewardRET", GameMessage_GCPVCGetAllRewardRET::messageId},
                              {"GCPVCGetAllRewardInfoRET", GameMessage_GCPVCGetAllRewardInfoRET::messageId},
                              {"GCPVCGetEnemyDetail", GameMessage_GCPVCGetEnemyDetailRET::messageId},
                              {"GCPVCTrainGetBoxRewardRET"},
                              {"GCPVCTrainGetAllRewardRET"},
                              {"GCPVCGetRecord", GameMessage_GCPVCGetRecordRET::messageId},
                              {"OpenPVCLevelPromoteArgs", GameMessage_GCPVCFightResultRET::messageId}});
}

}  // namespace

void ExportArena(Client& client) {
  client.Export<ArenaDataManage>().Property("isFightGetMsg", IsFightGetMsg);
  ExportArenaPages(client);
  client.exports->Records<PVCTypeArgs, ArenaFightArgs, CoachFightArgs, ArenaWindowArge>();

  ExportArenaData(client);

  ExportOnMirror<SendMsgRequirePVCGetRecord, SendMsgRequirePVCChangeDefineTeam, SendMsgRequirePVCGetDetailInfo,
                 SendMsgRequirePVCChangeEnemy, SendMsgRequirePVCRewardDailyKill, SendMsgRequirePVCGetBoxReward,
                 SendMsgRequirePVCGetAllRewardInfo, SendMsgRequirePVCGetAllReward, SendMsgRequirePVCGetTrainInfo,
                 SendMsgRequirePVCTrainFightResult>(client);

  static constexpr auto opponent = [](int64_t guid, int duan, bool revenge, int64_t record) {
    return ArenaOpponent{guid, duan, revenge ? std::optional(record) : std::nullopt};
  };
  client.Export<ServerDataManager>()
      .Function("SendMsgRequirePVCGetBaseInfo",
                [](ServerDataManager&, LuaValue /*team*/) { SendMsgRequirePVCGetBaseInfo(); })
      .Function("SendMsgRequirePVCTrainFight",
                [](ServerDataManager&, int coach, LuaValue /*team*/) { SendMsgRequirePVCTrainFight(coach); })
      .Function("SendReqPVCGetEnemyDetail",
                [](ServerDataManager&, int64_t guid, int duan, bool revenge, int64_t record) {
                  SendReqPVCGetEnemyDetail(opponent(guid, duan, revenge, record));
                })
      .Function("SendMsgRequirePVCFight",
                [](ServerDataManager&, LuaValue /*team*/, int64_t guid, int duan, bool revenge, int64_t record) {
                  SendMsgRequirePVCFight(opponent(guid, duan, revenge, record));
                })
      // The server has no request for a training's boxes; a script that asks for them does not fail.
      .Function("SendMsgRequirePVCTrainGetBoxReward", [](ServerDataManager&) {})
      .Function("SendMsgRequirePVCTrainGetAllReward", [](ServerDataManager&, LuaValue /*coach*/) {});
  ExportReplies(client);
}

}  // namespace vextor
