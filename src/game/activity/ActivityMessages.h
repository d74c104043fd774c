// Timed activities. The server defines them, and most of their fields only pass through to the scripts that show them.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// An item and a count.
struct IdNum {
  Required<1, int32_t> id;
  Optional<2, int32_t> num;
  Undeclared undeclared;
};

/// A reward of an activity.
struct activityReward {
  Required<1, int32_t> confid;
  Optional<2, int32_t> rewardid;  // item id
  Optional<3, int32_t> rewardnum;
  Optional<4, int32_t> needscore;
  Optional<5, std::string> picurl;
  Optional<6, int32_t> heroid;
  Optional<7, std::string> starttime;
  Optional<8, std::string> endtime;
  Undeclared undeclared;
};

/// A group of missions that belongs to an activity.
struct activityTask {
  Required<1, int32_t> confid;
  Optional<2, int32_t> missiongroup;  // the mission table's missiongroupid
  Undeclared undeclared;
};

/// An offer to trade items.
struct activityExchange {
  Required<1, int32_t> configid;  // names it in a claim
  Optional<2, std::string> title;
  Optional<3, std::string> desc;
  Optional<4, int32_t> showpriority;
  Optional<5, int32_t> limit;    // how often it may be used
  Repeated<6, IdNum> costitems;  // only the first counts
  Repeated<7, IdNum> rewarditems;
  Undeclared undeclared;
};

/// The definition of an activity.
struct activitySets {
  Required<1, int32_t> id;
  Optional<2, std::string> name;
  Optional<3, int32_t> priority;  // lower first
  Optional<4, int32_t> type;      // 12 a period of draw pity, 14 payback; scripts know the rest
  Optional<5, int32_t> showmod;
  Repeated<6, activityReward> activityRewards;
  Repeated<7, activityTask> activityTasks;
  Optional<8, std::string> time;
  Optional<9, std::string> desc;
  Optional<10, std::string> explain;
  Optional<11, int32_t> tag;
  Optional<12, int32_t> cycle;
  Repeated<13, int32_t> cycleparam;
  Optional<14, int32_t> limittype;
  Repeated<15, int32_t> limitparam;
  Optional<16, std::string> opentime;  // date and time in the server's zone
  Optional<17, std::string> closetime;
  Optional<18, std::string> effectopen;
  Optional<19, std::string> effectclose;
  Optional<20, std::string> picurl;
  Optional<21, std::string> jumpurl;
  Optional<22, int32_t> jumpsystem;
  Optional<23, int32_t> hide;  // 1: it leaves the list once it is complete
  Repeated<24, activityExchange> activityExchanges;
  Optional<25, std::string> jump;
  Undeclared undeclared;
};

/// The player's progress in an activity.
struct activityData {
  Required<1, int32_t> id;
  Optional<2, int32_t> status;  // 3 in a push: the activity is gone
  Optional<3, int64_t> var1;
  Optional<4, int64_t> var2;
  Optional<5, int64_t> latest_reset_time;
  Repeated<6, int32_t> gotrewards;
  Repeated<7, int32_t> parameters;  // counters, among them the uses of each offer
  Repeated<8, int32_t> extParams;
  Optional<9, int32_t> complete;  // 1 when it is
  Undeclared undeclared;
};

/// One activity.
struct activityInfo {
  Required<1, int32_t> id;
  Optional<2, vextor::activityData> activityData;
  Optional<3, vextor::activitySets> activitySets;  // absent in a push that only reports progress
  Undeclared undeclared;
};

/// Asks for all activities.
struct GameMessage_CGActivityInfo {
  static constexpr GameMessageDefine messageId{1767};
  Required<1, int32_t> dummy;
  Undeclared undeclared;
};

/// All activities.
struct GameMessage_GCActivityInfoRET {
  static constexpr GameMessageDefine messageId{1768};
  Required<1, int32_t> result;
  Repeated<2, vextor::activityInfo> activityInfo;
  Undeclared undeclared;
};

/// Never sent: changes come unasked.
struct GameMessage_CGPushActivityData {
  static constexpr GameMessageDefine messageId{1769};
  Required<1, int32_t> result;
  Undeclared undeclared;
};

/// Activities that have changed.
struct GameMessage_GCPushActivityDataRET {
  static constexpr GameMessageDefine messageId{1770};
  Repeated<1, vextor::activityInfo> activityInfo;
  Undeclared undeclared;
};

/// Claims a reward, or trades by an offer.
struct GameMessage_CGGetActivityRewards {
  static constexpr GameMessageDefine messageId{1771};
  static constexpr bool spends = true;
  Required<1, int32_t> activityid;
  Optional<2, int32_t> param;  // what is claimed; an offer's configid
  Optional<3, int32_t> num;    // how many times
  Undeclared undeclared;
};

/// What the claim gave.
struct GameMessage_GCGetActivityRewardsRET {
  static constexpr GameMessageDefine messageId{1772};
  Required<1, int32_t> result;
  Required<2, int32_t> activityid;
  Repeated<3, int32_t> parameter;
  Optional<4, rewardsdata> rewards;
  Repeated<5, itemInfo> items;  // new totals
  Undeclared undeclared;
};

MessageFamily ActivityMessages();

}  // namespace vextor
