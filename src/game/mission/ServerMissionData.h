// A mission, a chest and a group of the guide: the server's state with the table's row.
// A getter answers -1 where the table has no row.
#pragma once

#include <map>
#include <memory>

#include "game/mission/MissionMessages.h"
#include "game/mission/MissionTables.h"

namespace vextor {

class ServerMissionData {
 public:
  explicit ServerMissionData(const missionTinyInfo& info)
      : missionInfo(info), missionData(Table<MissionDataSet>().GetMissiont(info.id)) {}

  int id() const { return missionInfo.id; }  ///< the server's, with or without a row
  int GetId() const { return missionData ? missionData->id : -1; }
  int GetMissionType() const { return missionData ? missionData->missiontype : -1; }
  int GetMissionState() const { return missionInfo.status; }
  int GetMissionPriority() const { return missionData ? missionData->showpriority : -1; }
  int GetMissionGroupId() const { return missionData ? missionData->missiongroupid : -1; }

  bool IsComplete() const { return missionInfo.status == MISSION_COMPLETE; }  ///< its reward waits
  bool IsDaily() const { return GetMissionType() == MISSIONTYPE_DAILY || GetMissionType() == MISSIONTYPE_WEEKLY; }
  bool IsGrowth() const { return GetMissionType() == MISSIONTYPE_GROWTH && missionData->subtype <= 0; }
  bool IsAchivesMission() const { return GetMissionType() == MISSIONTYPE_GROWTH && missionData->subtype > 0; }

  /// The further advanced first, then by priority, group and id; below 0 when `a` comes first.
  static int Order(const ServerMissionData& a, const ServerMissionData& b);

  missionTinyInfo missionInfo;
  const MissionTableData* missionData;
};

/// Who keeps one sees its later states too, until all missions are fetched again.
using MissionPtr = std::shared_ptr<ServerMissionData>;
std::vector<MissionPtr> SortedMissions(std::vector<MissionPtr> missions);

class ServerActiveBoxData {
 public:
  explicit ServerActiveBoxData(const activeBoxInfo& info)
      : activeboxInfo(info), activeboxData(Table<MissionDataSet>().GetActiveBox(info.id)) {}

  int GetId() const { return activeboxData ? activeboxData->id : -1; }
  int GetState() const { return activeboxInfo.status; }

  activeBoxInfo activeboxInfo;
  const ActiveBoxTableData* activeboxData;
};

enum class EGroupState { Complete, Doing, Locked };

/// It holds only its row, and answers from the mirror as that is now.
class MissionGuideGroupData {
 public:
  explicit MissionGuideGroupData(const GuideMissionTableData& row) : guideTableData(&row) {}

  int GetGroupID() const { return guideTableData->missiongroupid; }
  int index() const { return guideTableData->num; }
  std::string statename() const { return guideTableData->uipage; }

  // Empty where the tables have none.
  std::string name() const;
  std::string unlockPreGroupName() const;
  std::string unlockPreMissionName() const;

  /// By id. A mission that the server has not reported stands here as not yet available.
  std::map<int, MissionPtr> guideMissionDataDic() const;

  int GetCompleteCount() const;  ///< the missions whose reward is taken
  int completeMax() const;
  EGroupState state() const;  ///< never Locked: ask IsLocked

  bool IsLocked() const { return IsLevelLock() || IsPreMissionLock(); }
  bool IsLevelLock() const;
  bool IsPreMissionLock() const;

  const GuideMissionTableData* guideTableData;  ///< never null
};

}  // namespace vextor
