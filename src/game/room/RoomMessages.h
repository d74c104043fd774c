// The messages of room.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CREnterRoom {
  static constexpr GameMessageDefine messageId{1445};
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> worldId;
  Optional<4, int32_t> gamesrvId;
  Undeclared undeclared;
};

struct GameMessage_RCEnterRoomRET {
  static constexpr GameMessageDefine messageId{1446};
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> roomguid;
  Undeclared undeclared;
};

struct GameMessage_CRLeaveRoom {
  static constexpr GameMessageDefine messageId{1447};
  Optional<1, int64_t> playerguid;
  Optional<2, int64_t> roomguid;
  Optional<3, bool> isClientBattle;
  Optional<4, bool> isActiveQuit;
  Undeclared undeclared;
};

struct GameMessage_RCLeaveRoomRET {
  static constexpr GameMessageDefine messageId{1448};
  Optional<2, int64_t> roomguid;
  Undeclared undeclared;
};

struct GameMessage_CRLoadComplete {
  static constexpr GameMessageDefine messageId{1449};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCLoadCompleteRET {
  static constexpr GameMessageDefine messageId{1450};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CRSelectBattleHero {
  static constexpr GameMessageDefine messageId{1555};
  Optional<1, int64_t> heroGuid;
  Optional<2, int32_t> heroPos;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Optional<5, TeamInfo> team_info;
  Optional<6, bool> isteamrefresh;
  Repeated<7, int64_t> heroesguid;
  Repeated<8, int32_t> poslist;
  Undeclared undeclared;
};

struct GameMessage_RCSelectBattleHeroRET {
  static constexpr GameMessageDefine messageId{1556};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CRUpdateSelectHeroInfo {
  static constexpr GameMessageDefine messageId{1557};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCUpdateSelectHeroInfoRET {
  static constexpr GameMessageDefine messageId{1558};
  Optional<1, int32_t> result;
  Optional<2, TeamDetailInfo> team_detail;
  Repeated<3, bool> readyStatus;
  Repeated<4, int64_t> playerguids;
  Optional<5, int32_t> remainSecs;
  Undeclared undeclared;
};

struct GameMessage_CRSelectBattleHeroReady {
  static constexpr GameMessageDefine messageId{1559};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCSelectBattleHeroReadyRET {
  static constexpr GameMessageDefine messageId{1560};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CRHeartBeat {
  static constexpr GameMessageDefine messageId{1671};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCHeartBeatRET {
  static constexpr GameMessageDefine messageId{1672};
  Optional<1, int32_t> result;
  Optional<3, int64_t> timestamp;
  Undeclared undeclared;
};

struct GameMessage_CRReEnterRoom {
  static constexpr GameMessageDefine messageId{1673};
  Optional<1, int64_t> roomguid;
  Optional<3, int32_t> worldId;
  Optional<4, int32_t> gamesrvId;
  Undeclared undeclared;
};

struct GameMessage_RCReEnterRoomRET {
  static constexpr GameMessageDefine messageId{1674};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomguid;
  Optional<3, int32_t> roomServerId;
  Undeclared undeclared;
};

struct GameMessage_CGReplayReEnterRoom {
  static constexpr GameMessageDefine messageId{1731};
  Optional<1, int32_t> reply;
  Undeclared undeclared;
};

struct GameMessage_GCReplayReEnterRoomRET {
  static constexpr GameMessageDefine messageId{1732};
  Optional<1, int32_t> result;
  Optional<2, int32_t> reply;
  Optional<3, int32_t> roomserverid;
  Optional<4, int64_t> roomguid;
  Optional<5, int32_t> roomtype;
  Undeclared undeclared;
};

struct GameMessage_CRCancelSelectHeroReady {
  static constexpr GameMessageDefine messageId{1801};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCCancelSelectHeroReadyRET {
  static constexpr GameMessageDefine messageId{1802};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CRPVPShowHero {
  static constexpr GameMessageDefine messageId{1807};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_RCPVPShowHeroRET {
  static constexpr GameMessageDefine messageId{1808};
  Optional<1, int32_t> result;
  Repeated<2, BattlePlayerInfo> playerlist;
  Undeclared undeclared;
};

struct GameMessage_CGReEnterSelectHero {
  static constexpr GameMessageDefine messageId{1831};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct PVEInstanceInfo {
  Optional<1, TeamDetailInfo> teamDetail;
  Repeated<2, bool> readyStatus;
  Repeated<3, int64_t> playerguids;
  Optional<4, int32_t> remainSecs;
  Optional<5, bool> isLeader;
  Undeclared undeclared;
};

struct GameMessage_GCReEnterSelectHeroRET {
  static constexpr GameMessageDefine messageId{1832};
  Optional<1, int32_t> result;
  Optional<2, int64_t> roomGuid;
  Optional<3, int32_t> roomServerId;
  Optional<4, int32_t> roomType;
  Repeated<5, PVPBattleInfo> pvpplayers;
  Optional<6, PVEInstanceInfo> pVEInstanceMsg;
  Undeclared undeclared;
};

MessageFamily RoomMessages();

}  // namespace vextor
