#include "game/mission/MissionExports.h"

#include "framework/tables/ScriptDictionary.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/mission/ui/MissionItems.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

void ExportMissionRecords(Client& client) {
  using Mission = ServerMissionData;
  client.Export<Mission>()
      .Members<&Mission::missionInfo, &Mission::GetId, &Mission::GetMissionType, &Mission::GetMissionState,
               &Mission::GetMissionPriority, &Mission::GetMissionGroupId, &Mission::IsAchivesMission>()
      .Property("missionData", [](const Mission& mission) { return mission.missionData; })
      .Constructor<missionTinyInfo>();

  using Chest = ServerActiveBoxData;
  client.Export<Chest>().Members<&Chest::activeboxInfo, &Chest::GetId, &Chest::GetState>().Property(
      "activeboxData", [](const Chest& chest) { return chest.activeboxData; });

  using Group = MissionGuideGroupData;
  client.Export<Group>()
      .Members<&Group::GetGroupID, &Group::GetCompleteCount, &Group::IsLocked, &Group::IsLevelLock,
               &Group::IsPreMissionLock>()
      .Property("name", &Group::name)
      .Property("index", &Group::index)
      .Property("statename", &Group::statename)
      .Property("state", &Group::state)
      .Property("completeMax", &Group::completeMax)
      .Property("unlockPreGroupName", &Group::unlockPreGroupName)
      .Property("unlockPreMissionName", &Group::unlockPreMissionName)
      .Property("guideMissionDataDic", &Group::guideMissionDataDic)
      .Property("completeCount", &Group::GetCompleteCount)
      .Property("guideTableData", [](const Group& group) { return group.guideTableData; })
      .Function("RefreshData", [](Group&) {});  // it is always up to date
  client.Export<EGroupState>().Values<EGroupState::Locked>();
  client.Export<UpdateMissionRETEventAgs>();
}

void ExportMissionList(Client& client) {
  using List = ServerMissionDataList;
  client.Export<List>()
      .Members<&List::InitDataFromServer, &List::InitMissionList, &List::GetMission, &List::GetMissionState,
               &List::HasOneComplete, &List::GetAchivesMission, &List::GetCompleteAchivesMission,
               &List::GetNewAchiveMission, &List::IsNewAchiveMission, &List::CheckAchiveMissionByHeriId,
               &List::CheckHeroAchiveMissionComplete, &List::CheckHeroAchiveMissionNew>()
      .Property("activeBoxDic", &List::activeBoxDic)
      .Property("dailyDatas", &List::dailyDatas)
      .Property("grownDatas", &List::grownDatas)
      .Property("guideIndexs", &List::guideIndexs)
      .Property("achivesDatas", &List::GetAchivesMission)
      .Property("missionDic", [](const List& list) { return ById(list.All(), &ServerMissionData::id); })
      .Property("guideGroupDic",
                [](const List& list) { return ById(list.guideIndexs(), &MissionGuideGroupData::GetGroupID); })
      .Function("RequireData", [](List&) { SendMsgRequireMissionList(); })
      .Function("Order", [](List&, const ServerMissionData& a,
                            const ServerMissionData& b) { return ServerMissionData::Order(a, b); })
      .Function("UpdateMission", [](List& list, int id, int state) { return list.UpdateMission(id, state); })
      .Function("UpdateMission",
                [](List& list, const std::vector<missionTinyInfo>& infos) { return list.UpdateMission(infos); })
      .Function("UpdateActiveBox", [](List& list, int id, int state) { list.UpdateActiveBox(id, state); })
      .Function("UpdateActiveBox",
                [](List& list, const std::vector<activeBoxInfo>& infos) { list.UpdateActiveBox(infos); });

  // The lists and groups are worked out when they are read, so these have nothing left to do.
  for (const char* rebuild : {"InitGuideGroup", "InitDatas", "ProcessGuideDatas"}) {
    client.Export<List>().Function(rebuild, [](List&, LuaArgs) {});
  }
}

}  // namespace

void ExportMission(Client& client) {
  ExportMissionRecords(client);
  ExportMissionList(client);
  client.Export<MissionInfoArgs>();
  ExportDictionary(client, "GuidMissionDataDic", &MissionDataSet::GetGuidItemList,
                   &MissionDataSet::GuideMissionTableList, &GuideMissionTableData::missiongroupid);
  ExportOnMirror<DailyMissionIsCompleted, GrowMissionIsCompleted, AchievsMissionIsCompleted,
                 GuideMissionIsCompletedInGroup, SendMsgRequireMissionList, GetMissionRewardByCheck,
                 SendOpenMissionBox>(client);
  ExportRecord<ServerMissionDataList>(client, "missionList");
  client.Export<ServerDataManager>()
      .Members<&GetMissionRewardByCheck>()
      .Function("GuideMissionIsCompleted", [](ServerDataManager&) { return GuideMissionIsCompletedInGroup(0); })
      .Function("SendMsgRequireCommitMission",
                [](ServerDataManager&, int id, std::optional<std::vector<RewardItem>> reward) {
                  SendMsgRequireCommitMission(id, reward.value_or(std::vector<RewardItem>{}));
                });
}

}  // namespace vextor
