#include "game/instance/InstanceExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptNames.h"
#include "framework/windows/UIManager.h"
#include "game/instance/ActivityInstanceData.h"
#include "game/instance/ChallengeInstanceDataManage.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceRequests.h"
#include "game/instance/ui/AwakeWindow.h"
#include "game/instance/ui/ChallengeInstanceWindow.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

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

void ExportChosenTypes(Client& client) {
  using Instances = ChallengeInstanceDataManage;
  client.Export<UIManager>()
      .Function("SetBackupEnforceWindowType",
                [](UIManager&, int type) { Instances::Instance().backEnforceWindowsType = type; })
      .Function("GetBackupEnforceWindowType", [](UIManager&) { return Instances::Instance().backEnforceWindowsType; })
      .Function("SetBackupAwakeWindowType",
                [](UIManager&, int type) { Instances::Instance().backAwakeEnforceWindowsType = type; })
      .Function("GetAwakeBackupEnforceWindowType",
                [](UIManager&) { return Instances::Instance().backAwakeEnforceWindowsType; });
}

const ActivityInstanceTableData* RowWithId(int id) {
  return Table<ActivityInstanceDataSet>().GetActivityInstanceData(id);
}

/// To scripts the record holds the instance and its levels. Only the instance can be chosen.
void ExportComicArgs(Client& client) {
  using Args = ActivityInstancePlotWindowArgs;
  client.Export<Args>()
      .Property(
          "instanceData", [](const Args& args) { return ActivityInstanceData{RowWithId(args.instanceId)}; },
          [](Args& args, const LuaTable& instance) {  // or its row
            const LuaTable row = instance.GetTable("tableData");
            args.instanceId = (row ? row : instance).Get("id").Or(0);
          })
      .Property(
          "levelInfos", [](const Args& args) { return ActivityInstanceData{RowWithId(args.instanceId)}.Levels(); },
          [](Args&, const LuaValue&) {});
}

}  // namespace

void ExportInstance(Client& client) {
  ExportChosenTypes(client);
  ExportInstanceRequests(client);
  ExportComicArgs(client);
  NameDictionaries(client, "ActivityInstanceDataSet",
                   {{"pageDict", "ActivityInstanceList"}, {"watchDict", "WatchPositionList"}});
  client.Export<InstancePage>().Base<SmartResWindow>().Members<&InstancePage::OpenChallengeTypeByIndex>();
  client.Export<ChallengeInstanceWindow>().Base<InstancePage>();
  client.Export<AwakeWindow>().Base<InstancePage>();
  for (const char* entry : {"ChallengeLevelComponent", "AwakeLevelComponent"})
    client.Export(entry).Members<&SelectThis, &CheckChangScale>();
  NameMessageRecords(client, {{"GCInstanceFightResult", GameMessage_GCInstanceFightResultRET::messageId},
                              {"GCAwakeInstanceInfo", GameMessage_GCAwakeInstanceInfoRET::messageId},
                              {"GCAwakeInstanceBuyTime", GameMessage_GCAwakeInstanceBuyTimeRET::messageId}});
}

}  // namespace vextor
