// One activity as the server describes it, and the groups of missions that belong to it.
#pragma once

#include "game/activity/ActivityMessages.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

/// Its missions are those that the mirror holds when they are asked for.
class ActivityMissionGroupData {
 public:
  explicit ActivityMissionGroupData(const activityTask& task) : id(task.confid), groupid(task.missiongroup) {}

  std::vector<MissionPtr> missions() const;
  std::vector<MissionPtr> GetSortMissions() const { return SortedMissions(missions()); }

  int id;
  int groupid;
};

class ActivityTinyData {
 public:
  explicit ActivityTinyData(const activityInfo& info);

  int GetId() const { return activityMainData.id; }
  int type() const { return activitySetData.type; }
  std::vector<ActivityMissionGroupData> activityMissionGroups() const;

  /// It is complete, and of those that then leave the page.
  bool IsSpent() const { return activitySetData.hide == 1 && activityMainData.complete == 1; }

  // The mark that the player has looked at it is kept among the announcements', under this id.
  int GetFakeId() const;
  bool GetIsRead() const;
  bool SaveRead() const;  ///< tells whether the mark is new

  /// The lower priority first; below 0 when `a` comes first.
  static int Order(const ActivityTinyData& a, const ActivityTinyData& b);

  activityData activityMainData;
  activitySets activitySetData;
};
using ActivityPtr = std::shared_ptr<ActivityTinyData>;

}  // namespace vextor
