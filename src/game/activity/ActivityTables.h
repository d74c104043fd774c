// The activity centre with its gifts, and the announcements. Scripts read most of these lists.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct ActivityCenterTableData {
  int id = 0;
  std::string name;
  int display = 0;
  int type = 0;
  int param = 0;
  int showmod = 0;
  std::string time;
  std::string des;
  std::string explain;
  int tag = 0;
  int cycle = 0;
  std::vector<int> cyclepar;
  int limittap = 0;
  std::vector<int> limitpra;
  std::vector<int> dropPreview;
  std::string opentime;
  std::string closetime;
  std::string effectopen;
  std::string effectclose;
  std::string picurl;
  std::string jumpurl;
  int jumpsystem = 0;
  int hide = 0;
  std::vector<int> openplatform;
  std::vector<int> openchannel;
  int offshelf = 0;
  std::string jump;
};

struct ActivityMissionTableData {
  int id = 0;
  int groupid = 0;
  std::string name;
  std::string des;
  int showpriority = 0;
  int missionlogic = 0;
  std::vector<int> missionparams;
  int targetval = 0;
  int rewardmailid = 0;
  int rewarditem1 = 0, itemnum1 = 0;
  int rewarditem2 = 0, itemnum2 = 0;
  int rewarditem3 = 0, itemnum3 = 0;
  int rewarditem4 = 0, itemnum4 = 0;
  int rewarditem5 = 0, itemnum5 = 0;
  int rewarditem6 = 0, itemnum6 = 0;
};

struct CarnivalTableData {
  int id = 0;
  int groupid = 0;
  int missiongroup = 0;
};

struct CarnivalRewardTableData {
  int id = 0;
  int groupid = 0;
  int itemid = 0;
  int num = 0;
  int rewardid = 0;
};

struct CumulativeLoginTableData {
  int id = 0;
  int groupid = 0;
  int rwardid = 0;
  int num = 0;
  std::string picurl;
};

/// Up to six items given for up to six others.
struct ExchangeTableData {
  int id = 0;
  int groupid = 0;
  std::string name;
  std::string des;
  int showpriority = 0;
  int limit = 0;
  int changeitem1 = 0;
  int changeitemnum = 0;
  int changeitem2 = 0, changeitemnum2 = 0;
  int changeitem3 = 0, changeitemnum3 = 0;
  int changeitem4 = 0, changeitemnum4 = 0;
  int changeitem5 = 0, changeitemnum5 = 0;
  int changeitem6 = 0, changeitemnum6 = 0;
  int rewarditem1 = 0, itemnum1 = 0;
  int rewarditem2 = 0, itemnum2 = 0;
  int rewarditem3 = 0, itemnum3 = 0;
  int rewarditem4 = 0, itemnum4 = 0;
  int rewarditem5 = 0, itemnum5 = 0;
  int rewarditem6 = 0, itemnum6 = 0;
};

/// A gift of stamina.
struct GetPhysicalpowerTableData {
  int id = 0;
  int itemid = 0;
  int num = 0;
  int getupper = 0;
  int getlower = 0;
};

/// A day of the monthly sign-in.
struct MonthClockTableData {
  int id = 0;
  int month = 0;
  int day = 0;
  int rwardid = 0;
  int num = 0;
  int special = 0;
};

struct GrowthFundTableData {
  int id = 0;
  int level = 0;
  int reward = 0;
};

/// A reward for all that the player has ever paid.
struct ForeverTotalRechargeTableData {
  int id = 0;
  int dropid = 0;
  TextId title = 0;
  TextId des = 0;
};

struct DailyStaminaTableData {
  int id = 0;
  std::string start;
  std::string end;
  int stamina = 0;
};

/// The reward for the first payment.
struct FristRechargeTableData {
  int id = 0;
  int num = 0;
  int dropid = 0;
  std::string spine;
  int spineparameter = 0;
  int heroID = 0;
};

struct ActivityDataSet {
  static constexpr TableName table{"ActivityData", "activityDataSet"};

  /// Empty for an unknown activity.
  std::string GetActiveNameById(int id) const {
    return ValueOf(ActivityCenterList.Find(id), &ActivityCenterTableData::name);
  }

  KeyedRows<ActivityCenterTableData, &ActivityCenterTableData::id, Duplicates::FirstWins> ActivityCenterList;
  std::vector<ActivityMissionTableData> ActivityMissionList;
  std::vector<CarnivalTableData> CarnivalList;
  std::vector<CarnivalRewardTableData> CarnivalRewardList;
  std::vector<CumulativeLoginTableData> CumulativeLoginList;
  std::vector<ExchangeTableData> ExchangeList;
  std::vector<GetPhysicalpowerTableData> GetPhysicalpowerList;
  std::vector<MonthClockTableData> MonthClockList;
  std::vector<GrowthFundTableData> GrowthFundList;
  std::vector<ForeverTotalRechargeTableData> ForeverTotalRechargeList;
  std::vector<DailyStaminaTableData> DailyStaminaList;
  std::vector<FristRechargeTableData> FristRechargeList;
};

struct AnnouncementTableData {
  int id = 0;
  std::string name;
  int display = 0;
  int type = 0;
  std::string des;
  int tag = 0;
  int cycle = 0;
  std::vector<int> cyclepar;
  int limittap = 0;
  std::vector<int> limitpra;
  std::string opentime;
  std::string closetime;
  std::string picurl;
  std::string jumpurl;
  int jumpsystem = 0;
  std::vector<int> openplatform;
  std::vector<int> openchannel;
  int offshelf = 0;
  int level = 0;
  int stage = 0;
};

/// For the scripts; the client's announcements come from the server.
struct AnnouncementDataSet {
  static constexpr TableName table{"AnnouncementData"};

  std::vector<AnnouncementTableData> AnnouncementList;
};

}  // namespace vextor
