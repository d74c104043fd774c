// Instances: levels beside the story, fought on a room server. An instanceId is a row of the instance's own table, a
// levelInfoId one of the level table.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Asks to fight a level of a challenge instance alone.
struct GameMessage_CGEnterChallengeInstance {
  static constexpr GameMessageDefine messageId{1549};
  static constexpr bool spends = true;
  Optional<1, int32_t> instanceId;
  Optional<2, int32_t> levelInfoId;
  Optional<3, TeamHeroData> teamherodata;  // a friend's hero, if one assists
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, bool> multiplicity;  // pay double stamina
  Undeclared undeclared;
};

/// The room in which the fight runs.
struct GameMessage_GCEnterChallengeInstanceRET {
  static constexpr GameMessageDefine messageId{1550};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> instanceId;
  Optional<4, int32_t> levelInfoId;
  Optional<5, TeamHeroData> teamherodata;
  Optional<6, int64_t> roomguid;
  Optional<7, int32_t> room_server_id;
  Optional<8, bool> multiplicity;
  Undeclared undeclared;
};

/// Never sent: a shared fight starts from a team room.
struct GameMessage_CGEnterMultiInstance {
  static constexpr GameMessageDefine messageId{1553};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The room of a shared fight, and its players by place.
struct GameMessage_GCEnterMultiInstanceRET {
  static constexpr GameMessageDefine messageId{1554};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> instanceId;
  Optional<4, int32_t> levelInfoId;
  Repeated<10, BattlePlayerInfo> battlePlayers;
  Optional<14, int64_t> roomguid;
  Optional<15, int32_t> room_server_id;
  Undeclared undeclared;
};

/// Would ask for the result of a challenge fight.
struct GameMessage_CGInstanceFightResult {
  static constexpr GameMessageDefine messageId{1551};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The level's new state and the fight's rewards.
struct GameMessage_GCInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1552};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Repeated<4, LevelStarCondition> star_conditions;
  Undeclared undeclared;
};

// The awakening instance

/// Opening time bought for one map.
struct AwakeInstanceBuyTime {
  Optional<2, int32_t> mapid;  // a row of the challenge-instance table
  Optional<3, int64_t> endtime;
  Undeclared undeclared;
};

/// Asks which maps are open.
struct GameMessage_CGAwakeInstanceInfo {
  static constexpr GameMessageDefine messageId{1745};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The open maps.
struct GameMessage_GCAwakeInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1746};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;  // the one that the server has chosen; 0 for none
  Repeated<3, AwakeInstanceBuyTime> buytimeinfo;
  Undeclared undeclared;
};

/// Buys opening time for a map.
struct GameMessage_CGAwakeInstanceBuyTime {
  static constexpr GameMessageDefine messageId{1747};
  static constexpr bool spends = true;
  Optional<1, int32_t> mapid;
  Undeclared undeclared;
};

/// The map is open until endtime.
struct GameMessage_GCAwakeInstanceBuyTimeRET {
  static constexpr GameMessageDefine messageId{1748};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;
  Optional<3, int64_t> endtime;
  Optional<6, itemInfo> items;  // the new total of the item paid
  Undeclared undeclared;
};

// Activity instances: experience, gold and skins

/// Asks to fight a level of an activity instance.
struct GameMessage_CGEnterActivityInstance {
  static constexpr GameMessageDefine messageId{1841};
  static constexpr bool spends = true;
  Optional<1, int32_t> instanceId;
  Optional<2, int32_t> levelInfoId;
  Optional<3, TeamHeroData> teamherodata;  // the onlookers of the experience instance
  Optional<4, int32_t> scenetype;          // SceneTypeEnum
  Optional<5, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

/// The room in which the fight runs.
struct GameMessage_GCEnterActivityInstanceRET {
  static constexpr GameMessageDefine messageId{1842};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> instanceId;
  Optional<4, int32_t> levelInfoId;
  Optional<6, int32_t> scenetype;
  Optional<7, int64_t> roomguid;
  Optional<8, int32_t> room_server_id;
  Undeclared undeclared;
};

/// Would ask for the result of an activity fight.
struct GameMessage_CGActivityInstanceFightResult {
  static constexpr GameMessageDefine messageId{1843};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The level's new state and the fight's rewards.
struct GameMessage_GCActivityInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1844};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Optional<4, rewardsdata> rewards;  // shown as extra ones
  Optional<5, int32_t> bossblood;    // damage done to the boss, percent
  Optional<6, int32_t> scenetype;    // SceneTypeEnum
  Repeated<7, itemInfo> items;       // new totals
  Undeclared undeclared;
};

/// An onlooker's place in the experience instance, whatever the name says.
struct ActivityInstanceBuyTime {
  Optional<1, int32_t> id;      // from 1
  Optional<2, int32_t> status;  // ActivityInstanceExpStatus
  Undeclared undeclared;
};

/// Asks for the onlookers' places.
struct GameMessage_CGGetActivityInstanceExpInfo {
  static constexpr GameMessageDefine messageId{1847};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The onlookers' places.
struct GameMessage_GCGetActivityInstanceExpInfoRET {
  static constexpr GameMessageDefine messageId{1848};
  Optional<1, int32_t> result;
  Repeated<2, ActivityInstanceBuyTime> buyinfo;
  Undeclared undeclared;
};

/// Pays to open a place.
struct GameMessage_CGOpenActivityInstanceExp {
  static constexpr GameMessageDefine messageId{1845};
  static constexpr bool spends = true;
  Optional<1, int32_t> index;  // from 1
  Undeclared undeclared;
};

/// All places afterwards.
struct GameMessage_GCOpenActivityInstanceExpRET {
  static constexpr GameMessageDefine messageId{1846};
  Optional<1, int32_t> result;
  Repeated<2, ActivityInstanceBuyTime> buyinfo;
  Repeated<9, itemInfo> items;  // new totals
  Undeclared undeclared;
};

MessageFamily InstanceMessages();

}  // namespace vextor
