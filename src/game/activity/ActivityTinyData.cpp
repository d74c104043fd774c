#include "game/activity/ActivityTinyData.h"

#include "framework/windows/NoticeCenter.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"

namespace vextor {

std::vector<MissionPtr> ActivityMissionGroupData::missions() const {
  return Mirror<ServerMissionDataList>().GetMissionsByGroup(groupid);
}

ActivityTinyData::ActivityTinyData(const activityInfo& info)
    : activityMainData(info.activityData), activitySetData(info.activitySets) {
  if (!info.activityData.Has()) activityMainData.id = info.id;
}

std::vector<ActivityMissionGroupData> ActivityTinyData::activityMissionGroups() const {
  return std::vector<ActivityMissionGroupData>(activitySetData.activityTasks.begin(),
                                               activitySetData.activityTasks.end());
}

int ActivityTinyData::GetFakeId() const {
  constexpr int64_t pastTheAnnouncements = 10'000;
  return static_cast<int>(GetId() + pastTheAnnouncements);
}

bool ActivityTinyData::GetIsRead() const { return Mirror<UserClientData>().HaveAnnocementRead(GetFakeId()); }

bool ActivityTinyData::SaveRead() const {
  NoticeCenter::Instance().SetUpdate();
  return Mirror<UserClientData>().UpdateAnnocementRead(GetFakeId());
}

int ActivityTinyData::Order(const ActivityTinyData& a, const ActivityTinyData& b) {
  const int first = a.activitySetData.priority, second = b.activitySetData.priority;
  return (first > second) - (first < second);
}

}  // namespace vextor
