// Real-time fights between two players who know each other, in two flavours.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendEnums.h"
#include "game/friend/FriendRecords.h"
#include "game/pvp/PvpEnums.h"
#include "game/room/RoomRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

// Duels with a friend or a guild member

/// Challenges a player.
struct GameMessage_CGFriendPVPInvite {
  static constexpr GameMessageDefine messageId{1809};
  Optional<1, int64_t> targetguid;
  Optional<2, FListType> flisttype;  // the list that they were picked from
  Undeclared undeclared;
};

/// The challenge, sent to both players; "source" is the challenger.
struct GameMessage_GCFriendPVPInviteRET {
  static constexpr GameMessageDefine messageId{1810};
  Optional<1, int32_t> result;
  Optional<2, bool> invite;  // true on the challenger's copy
  Optional<3, int64_t> sourceguid;
  Optional<4, FListType> flisttype;
  Optional<5, int32_t> sourcelevel;
  Optional<6, std::string> sourcename;
  Optional<7, int32_t> sourceduan;  // the tier
  Optional<8, int32_t> sourcescore;
  Optional<9, int32_t> sourceportrait;
  Optional<10, int32_t> sourceportraitframe;
  Undeclared undeclared;
};

/// Answers a challenge.
struct GameMessage_CGFriendPVPAgree {
  static constexpr GameMessageDefine messageId{1811};
  Optional<1, int64_t> sourceguid;
  Optional<2, int32_t> reply;  // 0 accepts, 1 refuses
  Undeclared undeclared;
};

/// The answer, sent to both players.
struct GameMessage_GCFriendPVPAgreeRET {
  static constexpr GameMessageDefine messageId{1812};
  Optional<1, int32_t> result;
  Optional<2, int32_t> reply;       // 0 accepted
  Optional<3, int64_t> playerguid;  // who answered
  Optional<4, std::string> sourcename;
  Undeclared undeclared;
};

/// Withdraws a challenge. Only scripts send it.
struct GameMessage_CGFriendPVPCancel {
  static constexpr GameMessageDefine messageId{1815};
  Optional<1, int64_t> targetguid;
  Undeclared undeclared;
};

/// A challenge has ended unanswered.
struct GameMessage_GCFriendPVPCancelRET {
  static constexpr GameMessageDefine messageId{1816};
  Required<1, int32_t> result;
  Required<2, bool> opt;  // false: its time ran out
  Undeclared undeclared;
};

/// Never sent: the room comes unasked.
struct GameMessage_CGFriendPVPRoom {
  static constexpr GameMessageDefine messageId{1817};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The duel's room and both sides.
struct GameMessage_GCFriendPVPRoomRET {
  static constexpr GameMessageDefine messageId{1818};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerGuid;
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Repeated<5, PVPBattleInfo> pvpplayers;
  Undeclared undeclared;
};

/// Never sent: the result comes unasked.
struct GameMessage_CGFriendPVPResult {
  static constexpr GameMessageDefine messageId{1813};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// How the duel ended for the receiver.
struct GameMessage_GCFriendPVPResultRET {
  static constexpr GameMessageDefine messageId{1814};
  Optional<1, int32_t> result;
  Optional<2, int32_t> succeed;  // BattleResult: 0 is a win
  Optional<3, int64_t> roomGuid;
  Optional<4, int32_t> roomServerId;
  Undeclared undeclared;
};

// Plain invitations to fight

/// Invites a friend to a fight.
struct GameMessage_CGInvitePVP {
  static constexpr GameMessageDefine messageId{1591};
  Optional<1, int64_t> targetguid;
  Optional<2, TeamDetailInfo> team_info;
  Undeclared undeclared;
};

/// Whether the invitation went out.
struct GameMessage_GCInvitePVPRET {
  static constexpr GameMessageDefine messageId{1592};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: invitations come unasked.
struct GameMessage_CGBeInvitePVP {
  static constexpr GameMessageDefine messageId{1593};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

/// An invitation, and who sends it.
struct GameMessage_GCBeInvitePVPRET {
  static constexpr GameMessageDefine messageId{1594};
  Optional<1, int64_t> sourceguid;
  Optional<2, FriendInfo> playerinfo;
  Undeclared undeclared;
};

/// Answers an invitation.
struct GameMessage_CGReplyInvitePVP {
  static constexpr GameMessageDefine messageId{1595};
  Optional<1, int32_t> reply;       // 0 accepts, 1 refuses
  Optional<2, int64_t> sourceguid;  // the inviter
  Optional<3, TeamDetailInfo> team_info;
  Undeclared undeclared;
};

/// Whether the answer was taken.
struct GameMessage_GCReplyInvitePVPRET {
  static constexpr GameMessageDefine messageId{1596};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: the start comes unasked.
struct GameMessage_CGInvitePVPStartFight {
  static constexpr GameMessageDefine messageId{1597};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The fight's room and its players.
struct GameMessage_GCInvitePVPStartFightRET {
  static constexpr GameMessageDefine messageId{1598};
  Optional<1, int32_t> result;
  Repeated<2, BattlePlayerInfo> battlePlayers;
  Optional<3, int64_t> roomguid;
  Optional<4, int32_t> room_server_id;
  Undeclared undeclared;
};

/// Never sent: the result comes unasked.
struct GameMessage_CGInvitePVPFightResult {
  static constexpr GameMessageDefine messageId{1599};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Who won.
struct GameMessage_GCInvitePVPFightResultRET {
  static constexpr GameMessageDefine messageId{1600};
  Optional<1, int32_t> result;
  Optional<3, int32_t> winteam;  // 1 left, 2 right
  Undeclared undeclared;
};

MessageFamily DuelMessages();

}  // namespace vextor
