// The messages of pvp.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendEnums.h"
#include "game/friend/FriendRecords.h"
#include "game/pvp/PvpEnums.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGInvitePVP {
  static constexpr GameMessageDefine messageId{1591};
  Optional<1, int64_t> targetguid;
  Optional<2, TeamDetailInfo> team_info;
  Undeclared undeclared;
};

struct GameMessage_GCInvitePVPRET {
  static constexpr GameMessageDefine messageId{1592};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGBeInvitePVP {
  static constexpr GameMessageDefine messageId{1593};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCBeInvitePVPRET {
  static constexpr GameMessageDefine messageId{1594};
  Optional<1, int64_t> sourceguid;
  Optional<2, FriendInfo> playerinfo;
  Undeclared undeclared;
};

struct GameMessage_CGReplyInvitePVP {
  static constexpr GameMessageDefine messageId{1595};
  Optional<1, int32_t> reply;
  Optional<2, int64_t> sourceguid;
  Optional<3, TeamDetailInfo> team_info;
  Undeclared undeclared;
};

struct GameMessage_GCReplyInvitePVPRET {
  static constexpr GameMessageDefine messageId{1596};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGInvitePVPStartFight {
  static constexpr GameMessageDefine messageId{1597};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCInvitePVPStartFightRET {
  static constexpr GameMessageDefine messageId{1598};
  Optional<1, int32_t> result;
  Repeated<2, BattlePlayerInfo> battlePlayers;
  Optional<3, int64_t> roomguid;
  Optional<4, int32_t> room_server_id;
  Undeclared undeclared;
};

struct GameMessage_CGInvitePVPFightResult {
  static constexpr GameMessageDefine messageId{1599};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCInvitePVPFightResultRET {
  static constexpr GameMessageDefine messageId{1600};
  Optional<1, int32_t> result;
  Optional<3, int32_t> winteam;
  Undeclared undeclared;
};

struct GameMessage_CGFriendPVPInvite {
  static constexpr GameMessageDefine messageId{1809};
  Optional<1, int64_t> targetguid;
  Optional<2, FListType> flisttype;
  Undeclared undeclared;
};

struct GameMessage_GCFriendPVPInviteRET {
  static constexpr GameMessageDefine messageId{1810};
  Optional<1, int32_t> result;
  Optional<2, bool> invite;
  Optional<3, int64_t> sourceguid;
  Optional<4, FListType> flisttype;
  Optional<5, int32_t> sourcelevel;
  Optional<6, std::string> sourcename;
  Optional<7, int32_t> sourceduan;
  Optional<8, int32_t> sourcescore;
  Optional<9, int32_t> sourceportrait;
  Optional<10, int32_t> sourceportraitframe;
  Undeclared undeclared;
};

struct GameMessage_CGFriendPVPAgree {
  static constexpr GameMessageDefine messageId{1811};
  Optional<1, int64_t> sourceguid;
  Optional<2, int32_t> reply;
  Undeclared undeclared;
};

struct GameMessage_GCFriendPVPAgreeRET {
  static constexpr GameMessageDefine messageId{1812};
  Optional<1, int32_t> result;
  Optional<2, int32_t> reply;
  Optional<3, int64_t> playerguid;
  Optional<4, std::string> sourcename;
  Undeclared undeclared;
};

struct GameMessage_CGFriendPVPResult {
  static constexpr GameMessageDefine messageId{1813};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCFriendPVPResultRET {
  static constexpr GameMessageDefine messageId{1814};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Undeclared undeclared;
};

struct GameMessage_CGFriendPVPCancel {
  static constexpr GameMessageDefine messageId{1815};
  Optional<1, int64_t> targetguid;
  Undeclared undeclared;
};

struct GameMessage_GCFriendPVPCancelRET {
  static constexpr GameMessageDefine messageId{1816};
  Required<1, int32_t> result;
  Required<2, bool> opt;
  Undeclared undeclared;
};

struct GameMessage_CGFriendPVPRoom {
  static constexpr GameMessageDefine messageId{1817};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCFriendPVPRoomRET {
  static constexpr GameMessageDefine messageId{1818};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerGuid;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Repeated<5, PVPBattleInfo> pvpplayers;
  Undeclared undeclared;
};

MessageFamily DuelMessages();

}  // namespace vextor
