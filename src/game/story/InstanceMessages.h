// The messages of story.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/room/RoomRecords.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamRecords.h"

namespace vextor {

// The team can be given in two forms, teamherodata and team_detail; both are optional, so the type
// itself does not enforce that either is present.
struct GameMessage_CGEnterChallengeInstance {
  // Throughout this header a request has an odd id and its reply the next even one, as 1549 and
  // 1550 here.
  static constexpr GameMessageDefine messageId{1549};
  // The field number is written out and does not follow from the member's place, which is why
  // later messages can have gaps. Both ends of the connection must agree on it.
  Optional<1, int32_t> instanceId;
  Optional<2, int32_t> levelInfoId;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, TeamDetailInfo> team_detail;
  Optional<5, bool> multiplicity;
  Undeclared undeclared;
};

// Repeats four fields of the request under other numbers: instanceId moves from 1 to 3,
// levelInfoId from 2 to 4, teamherodata from 3 to 5 and multiplicity from 5 to 8. Match them by
// name, not by number.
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

// Declares no outcome of the fight; scene, rewards and star conditions come with the reply.
struct GameMessage_CGInstanceFightResult {
  static constexpr GameMessageDefine messageId{1551};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1552};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Repeated<4, LevelStarCondition> star_conditions;
  Undeclared undeclared;
};

// Names neither instance nor team, so the reply is where instanceId and levelInfoId are found.
struct GameMessage_CGEnterMultiInstance {
  static constexpr GameMessageDefine messageId{1553};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

// Fields 1 to 4 agree with the challenge reply, but the room's two fields are 14 and 15 here, not
// 6 and 7.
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

struct GameMessage_CGAwakeInstanceInfo {
  static constexpr GameMessageDefine messageId{1745};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

// An element of GameMessage_GCAwakeInstanceInfoRET, pairing a map with its end time; its numbers
// begin at 2.
struct AwakeInstanceBuyTime {
  Optional<2, int32_t> mapid;
  Optional<3, int64_t> endtime;
  Undeclared undeclared;
};

struct GameMessage_GCAwakeInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1746};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;
  Repeated<3, AwakeInstanceBuyTime> buytimeinfo;
  Undeclared undeclared;
};

struct GameMessage_CGAwakeInstanceBuyTime {
  static constexpr GameMessageDefine messageId{1747};
  Optional<1, int32_t> mapid;
  Undeclared undeclared;
};

// Gives one map's end time directly, without the AwakeInstanceBuyTime record. Its items field
// holds a single itemInfo, where the activity replies have a list.
struct GameMessage_GCAwakeInstanceBuyTimeRET {
  static constexpr GameMessageDefine messageId{1748};
  Optional<1, int32_t> result;
  Optional<2, int32_t> mapid;
  Optional<3, int64_t> endtime;
  Optional<6, itemInfo> items;
  Undeclared undeclared;
};

// Differs from the challenge request from field 4 on: scenetype takes that number and team_detail
// moves to 5.
struct GameMessage_CGEnterActivityInstance {
  static constexpr GameMessageDefine messageId{1841};
  Optional<1, int32_t> instanceId;
  Optional<2, int32_t> levelInfoId;
  Optional<3, TeamHeroData> teamherodata;
  Optional<4, int32_t> scenetype;
  Optional<5, TeamDetailInfo> team_detail;
  Undeclared undeclared;
};

// Number 5 is left out, and the team is not repeated as it is in the challenge reply.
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

struct GameMessage_CGActivityInstanceFightResult {
  static constexpr GameMessageDefine messageId{1843};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

// The first three fields match GameMessage_GCInstanceFightResultRET, but 4 holds rewards here and
// star conditions there.
struct GameMessage_GCActivityInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1844};
  Optional<1, int32_t> result;
  Optional<2, SceneInfo> sceneinfo;
  Optional<3, SceneRewardInfo> scenerewardinfo;
  Optional<4, rewardsdata> rewards;
  Optional<5, int32_t> bossblood;
  Optional<6, int32_t> scenetype;
  Repeated<7, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGOpenActivityInstanceExp {
  static constexpr GameMessageDefine messageId{1845};
  Optional<1, int32_t> index;
  Undeclared undeclared;
};

// Unlike AwakeInstanceBuyTime, this has a status and no end time.
struct ActivityInstanceBuyTime {
  Optional<1, int32_t> id;
  Optional<2, int32_t> status;
  Undeclared undeclared;
};

struct GameMessage_GCOpenActivityInstanceExpRET {
  static constexpr GameMessageDefine messageId{1846};
  Optional<1, int32_t> result;
  Repeated<2, ActivityInstanceBuyTime> buyinfo;
  Repeated<9, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGGetActivityInstanceExpInfo {
  static constexpr GameMessageDefine messageId{1847};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

// Has buyinfo under the same number and type as the reply to opening, but no items.
struct GameMessage_GCGetActivityInstanceExpInfoRET {
  static constexpr GameMessageDefine messageId{1848};
  Optional<1, int32_t> result;
  Repeated<2, ActivityInstanceBuyTime> buyinfo;
  Undeclared undeclared;
};

MessageFamily InstanceMessages();

}  // namespace vextor
