#include "game/mission/ServerMissionData.h"

#include "framework/tables/TextTables.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

int ServerMissionData::Order(const ServerMissionData& a, const ServerMissionData& b) {
  const auto rank = [](const ServerMissionData& mission) {
    return std::tuple(-int64_t{mission.GetMissionState()}, mission.GetMissionPriority(), mission.GetMissionGroupId(),
                      mission.GetId());
  };
  return (rank(a) > rank(b)) - (rank(a) < rank(b));
}

std::vector<MissionPtr> SortedMissions(std::vector<MissionPtr> missions) {
  std::ranges::sort(missions,
                    [](const MissionPtr& a, const MissionPtr& b) { return ServerMissionData::Order(*a, *b) < 0; });
  return missions;
}

std::string MissionGuideGroupData::name() const {
  const auto& texts = Table<DescriptionDataSet>();
  return texts.GetDescriptionData(guideTableData->name_des) ? texts.GetDescription(guideTableData->name_des) : "";
}

std::string MissionGuideGroupData::unlockPreGroupName() const {
  const int group = guideTableData->unlockgroup;
  const auto* before = group != 0 ? Table<MissionDataSet>().GetGuideMission(group) : nullptr;
  return before ? MissionGuideGroupData(*before).name() : "";
}

std::string MissionGuideGroupData::unlockPreMissionName() const {
  const int mission = guideTableData->unlockmission;
  const auto* before = mission != 0 ? Table<MissionDataSet>().GetMissiont(mission) : nullptr;
  return before ? before->name : "";
}

std::map<int, MissionPtr> MissionGuideGroupData::guideMissionDataDic() const {
  std::map<int, MissionPtr> missions;
  for (const MissionTableData* row : Table<MissionDataSet>().GetGuidItemList(GetGroupID())) {
    const MissionPtr held =
        row->missiontype == MISSIONTYPE_GUIDE ? Mirror<ServerMissionDataList>().GetMission(row->id) : nullptr;
    missions[row->id] =
        held ? held
             : std::make_shared<ServerMissionData>(missionTinyInfo{.id = row->id, .status = MISSION_WAITONSHELF});
  }
  return missions;
}

int MissionGuideGroupData::GetCompleteCount() const {
  return static_cast<int>(std::ranges::count_if(
      guideMissionDataDic(), [](const auto& entry) { return entry.second->GetMissionState() == MISSION_OFFSHELF; }));
}

int MissionGuideGroupData::completeMax() const {
  return static_cast<int>(Table<MissionDataSet>().GetGuidItemList(GetGroupID()).size());
}

EGroupState MissionGuideGroupData::state() const {
  return completeMax() > 0 && GetCompleteCount() >= completeMax() ? EGroupState::Complete : EGroupState::Doing;
}

bool MissionGuideGroupData::IsLevelLock() const {
  return Mirror<ServerPlayerData>().level() < guideTableData->unlocklv;
}

bool MissionGuideGroupData::IsPreMissionLock() const {
  const int before = guideTableData->unlockmission;
  return before != 0 && Mirror<ServerMissionDataList>().GetMissionState(before) != MISSION_OFFSHELF;
}

}  // namespace vextor
