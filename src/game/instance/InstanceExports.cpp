#include "game/instance/InstanceExports.h"

#include "framework/tables/ScriptTables.h"
#include "game/instance/InstanceChecks.h"
#include "game/instance/InstanceRequests.h"
#include "game/instance/ui/AwakeWindow.h"
#include "game/instance/ui/ChallengeInstanceWindow.h"
#include "game/player/MirrorExports.h"
#include "game/player/UnlockTables.h"
#include "game/room/RoomTables.h"

namespace vextor {
namespace {

/// The three kinds of row are all tables to a script; their columns tell them apart.
bool CheckRowUnlock(ServerDataManager&, LuaTable row, bool show) {
  if (!row) return false;
  const LockWarning warning = WarningIf(show);
  if (!row.Get("unlocklv").IsNil()) return CheckInstanceUnlock(FromLua<InstanceUnlockTableData>(row), warning);
  if (!row.Get("instanceid").IsNil()) return CheckInstanceUnlock(FromLua<TeamRoomTableData>(row), warning);
  return CheckInstanceUnlock(FromLua<TeamIndexTableData>(row), warning);
}

void ExportInstanceChecks(Client& client) {
  client.Export<ServerDataManager>()
      .Function("CheckInstanceUnlock", CheckRowUnlock)
      .Function("CheckInstanceFinish", [](ServerDataManager&, const TeamIndexTableData& instance,
                                          bool show) { return CheckInstanceFinish(instance, WarningIf(show)); })
      .Function("CheckInstanceUnlockByOddeven",
                [](ServerDataManager&, const TeamIndexTableData& instance, bool show, bool nameTheDays) {
                  const DayWarning shown = nameTheDays ? DayWarning::NameTheDays : DayWarning::Closed;
                  return CheckInstanceUnlockByOddeven(instance, show ? shown : DayWarning::Silent);
                });
}

void ExportInstanceRequests(Client& client) {
  ExportOnMirror<SendReqAwakeInstanceInfo, SendReqAwakeInstanceBuyTime, SendMsgAskWatchPosition,
                 SendOpenActivityInstanceExp>(client);
  client.Export<ServerDataManager>()
      .Function("SendMsgEnterChallengeScene",
                [](ServerDataManager&, int instance, int level, LuaValue /*team*/, int64_t lender, int64_t hero,
                   int slot, bool doubled) {
                  SendMsgEnterChallengeScene(instance, level, DoubledIf(doubled), {lender, hero, slot});
                })
      .Function("SendMsgEnterActivityInstance", [](ServerDataManager&, int instance, int level, LuaValue /*team*/,
                                                   int sceneType, std::optional<std::vector<int64_t>> onlookers) {
        SendMsgEnterActivityInstance(instance, level, sceneType, onlookers);
      });
}

}  // namespace

void ExportInstance(Client& client) {
  ExportInstanceChecks(client);
  ExportInstanceRequests(client);
  client.Export<InstancePage>().Base<SmartResWindow>().Members<&InstancePage::OpenChallengeTypeByIndex>();
  client.Export<ChallengeInstanceWindow>().Base<InstancePage>();
  client.Export<AwakeWindow>().Base<InstancePage>();
  for (const char* entry : {"ChallengeLevelComponent", "AwakeLevelComponent"})
    client.Export(entry).Members<&SelectThis, &CheckChangScale>();
}

}  // namespace vextor
