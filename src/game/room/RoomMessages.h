// The client (C) and a room server (R), which runs a battle. These messages go through the game connection, with the
// room server's id in the frame.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Joins the room that the game server has granted.
struct GameMessage_CREnterRoom {
  static constexpr GameMessageDefine messageId{1445};
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> worldId;
  Optional<4, int32_t> gamesrvId;
  Undeclared undeclared;
};

/// Acknowledges the entry. Nobody listens.
struct GameMessage_RCEnterRoomRET {
  static constexpr GameMessageDefine messageId{1446};
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> roomguid;
  Undeclared undeclared;
};

/// The battle's resources are loaded.
struct GameMessage_CRLoadComplete {
  static constexpr GameMessageDefine messageId{1449};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Acknowledges the loading. Nobody listens.
struct GameMessage_RCLoadCompleteRET {
  static constexpr GameMessageDefine messageId{1450};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// A sign of life, sent as long as a room battle runs.
struct GameMessage_CRHeartBeat {
  static constexpr GameMessageDefine messageId{1671};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The room server's sign of life.
struct GameMessage_RCHeartBeatRET {
  static constexpr GameMessageDefine messageId{1672};
  Optional<1, int32_t> result;
  Optional<3, int64_t> timestamp;
  Undeclared undeclared;
};

/// Leaves the room.
struct GameMessage_CRLeaveRoom {
  static constexpr GameMessageDefine messageId{1447};
  Optional<1, int64_t> playerguid;  // always 0
  Optional<2, int64_t> roomguid;
  Optional<3, bool> isClientBattle;  // the battle ran in the client's own library
  Optional<4, bool> isActiveQuit;    // the player gave up
  Undeclared undeclared;
};

/// Acknowledges the leaving. Nobody listens.
struct GameMessage_RCLeaveRoomRET {
  static constexpr GameMessageDefine messageId{1448};
  Optional<2, int64_t> roomguid;
  Undeclared undeclared;
};

// Choosing heroes together

/// Changes the line-up: one slot (heroGuid, heroPos), the whole team (team_info), or several slots (the last three).
struct GameMessage_CRSelectBattleHero {
  static constexpr GameMessageDefine messageId{1555};
  Optional<1, int64_t> heroGuid;  // 0 empties the slot
  Optional<2, int32_t> heroPos;   // 0 leader, 1 guardian beast, then the heroes
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Optional<5, TeamInfo> team_info;
  Optional<6, bool> isteamrefresh;
  Repeated<7, int64_t> heroesguid;
  Repeated<8, int32_t> poslist;
  Undeclared undeclared;
};

/// Acknowledges the change. Nobody listens.
struct GameMessage_RCSelectBattleHeroRET {
  static constexpr GameMessageDefine messageId{1556};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: the state of the choice comes unasked.
struct GameMessage_CRUpdateSelectHeroInfo {
  static constexpr GameMessageDefine messageId{1557};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The state of the choice.
struct GameMessage_RCUpdateSelectHeroInfoRET {
  static constexpr GameMessageDefine messageId{1558};
  Optional<1, int32_t> result;
  Optional<2, TeamDetailInfo> team_detail;
  Repeated<3, bool> readyStatus;  // in the order of playerguids
  Repeated<4, int64_t> playerguids;
  Optional<5, int32_t> remainSecs;
  Undeclared undeclared;
};

/// Declares the line-up ready.
struct GameMessage_CRSelectBattleHeroReady {
  static constexpr GameMessageDefine messageId{1559};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Whether the player counts as ready.
struct GameMessage_RCSelectBattleHeroReadyRET {
  static constexpr GameMessageDefine messageId{1560};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Takes the readiness back.
struct GameMessage_CRCancelSelectHeroReady {
  static constexpr GameMessageDefine messageId{1801};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Acknowledges that. Nobody listens.
struct GameMessage_RCCancelSelectHeroReadyRET {
  static constexpr GameMessageDefine messageId{1802};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: the line-ups come unasked.
struct GameMessage_CRPVPShowHero {
  static constexpr GameMessageDefine messageId{1807};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Both line-ups, just before a PVP fight.
struct GameMessage_RCPVPShowHeroRET {
  static constexpr GameMessageDefine messageId{1808};
  Optional<1, int32_t> result;
  Repeated<2, BattlePlayerInfo> playerlist;
  Undeclared undeclared;
};

// Coming back

/// Rejoins the room after a reconnect.
struct GameMessage_CRReEnterRoom {
  static constexpr GameMessageDefine messageId{1673};
  Optional<1, int64_t> roomguid;
  Optional<3, int32_t> worldId;
  Optional<4, int32_t> gamesrvId;
  Undeclared undeclared;
};

/// Whether the room took the player back.
struct GameMessage_RCReEnterRoomRET {
  static constexpr GameMessageDefine messageId{1674};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> roomServerId;
  Undeclared undeclared;
};

/// Answers the question whether to return to an unfinished battle.
struct GameMessage_CGReplayReEnterRoom {
  static constexpr GameMessageDefine messageId{1731};
  Optional<1, int32_t> reply;  // ReplyReEnterRoom
  Undeclared undeclared;
};

/// The room to return to.
struct GameMessage_GCReplayReEnterRoomRET {
  static constexpr GameMessageDefine messageId{1732};
  Optional<1, int32_t> result;
  Optional<2, int32_t> reply;
  Optional<3, int32_t> roomserverid;
  Optional<4, int64_t> roomguid;
  Optional<5, int32_t> roomtype;  // RoomType
  Undeclared undeclared;
};

/// The choice of heroes in a shared instance, for a player who comes back to it.
struct PVEInstanceInfo {
  Optional<1, TeamDetailInfo> teamDetail;
  Repeated<2, bool> readyStatus;
  Repeated<3, int64_t> playerguids;  // by place; 0 or less for an empty one
  Optional<4, int32_t> remainSecs;
  Optional<5, bool> isLeader;  // the receiver leads the room
  Undeclared undeclared;
};

/// Never sent: the way back to a choice of heroes comes unasked.
struct GameMessage_CGReEnterSelectHero {
  static constexpr GameMessageDefine messageId{1831};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// A choice of heroes that the player was in.
struct GameMessage_GCReEnterSelectHeroRET {
  static constexpr GameMessageDefine messageId{1832};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomGuid;
  Optional<3, int32_t> roomServerId;
  Optional<4, int32_t> roomType;                // ROOMTYPE_PVP or ROOMTYPE_INSTANCE
  Repeated<5, PVPBattleInfo> pvpplayers;        // for the first
  Optional<6, PVEInstanceInfo> pVEInstanceMsg;  // for the second
  Undeclared undeclared;
};

MessageFamily RoomMessages();

}  // namespace vextor
