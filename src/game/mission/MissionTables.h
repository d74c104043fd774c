// Missions, the boxes that a day's activity opens, and the groups of missions that guide a new player.
#pragma once

#include "framework/tables/BoxShowItem.h"
#include "framework/tables/Table.h"

namespace vextor {

using RewardItem = BoxShowItem;

struct MissionTableData {
  void Complete();

  int id = 0;
  std::string name;  ///< this and the three after it are the texts themselves, not keys
  std::string des;
  std::string guide_des;
  std::string guide_des2;
  int showpriority = 0;
  std::string icon;
  std::string guidePic;
  int missiontype = 0;
  int subtype = 0;
  int activityRefresh = 0;
  int hide = 0;
  int missiongroupid = 0;
  std::vector<int> nextmissionid;
  std::vector<int> frontmissionid;
  int levelunlock = 0;
  int leveluplimit = 0;
  int leveldownlimit = 0;
  int missionlogic = 0;
  std::vector<int> missionparams;
  int targetval = 0;
  std::vector<int> dynamicparams;
  int countexceed = 0;
  int countinherit = 0;
  int rewardmailid = 0;
  int leaderexp = 0;
  int activevalue = 0;  ///< activity points
  int rewarditem1 = 0, itemnum1 = 0;
  int rewarditem2 = 0, itemnum2 = 0;
  int rewarditem3 = 0, itemnum3 = 0;
  int rewarditem4 = 0, itemnum4 = 0;
  int rewarditem5 = 0, itemnum5 = 0;
  int rewarditem6 = 0, itemnum6 = 0;
  std::vector<int> line;
  std::vector<int> unlockline;
  std::vector<RewardItem> rewardItem;  ///< experience, activity points, then the pairs up to the first without an item
  std::string jumpto;
};

struct ActiveBoxTableData {
  void Complete();

  int id = 0;
  int unlocklv = 0;
  int costactivevalue = 0;  ///< the activity points that open it
  int dropbox = 0;
  std::vector<RewardItem> activeBoxItem;  ///< the box, with those points as its number
};

struct GuideMissionTableData {
  void Complete();

  int id = 0;
  int num = 0;
  TextId name_des = 0;
  std::string backpic;
  int unlocklv = 0;
  int unlocklevel = 0;
  int unlockgroup = 0;
  int unlockmission = 0;
  std::string unlocktip;
  int missiongroupid = 0;
  std::string buttonname;
  std::string uipage;
  int showitem1 = 0, num1 = 0;
  int showitem2 = 0, num2 = 0;
  int showitem3 = 0, num3 = 0;
  std::vector<RewardItem> guidRwardItem;  ///< the pairs up to the first without an item
};

struct MissionDataSet {
  static constexpr TableName table{"MissionData", "missionDataSet"};

  const MissionTableData* GetMissiont(int id) const { return MissionList.Find(id); }
  const ActiveBoxTableData* GetActiveBox(int id) const { return ActiveBoxList.Find(id); }
  const GuideMissionTableData* GetGuideMission(int groupId) const { return GuideMissionTableList.Find(groupId); }

  /// The missions of a guide's group.
  RowSpan<MissionTableData> GetGuidItemList(int groupId) const { return byGuideGroup.Find(groupId); }

  void OnLoadFinished();

  KeyedRows<MissionTableData> MissionList;
  KeyedRows<ActiveBoxTableData> ActiveBoxList;
  KeyedRows<GuideMissionTableData, &GuideMissionTableData::missiongroupid> GuideMissionTableList;

  RowGroups<MissionTableData> byGuideGroup;
};

}  // namespace vextor
