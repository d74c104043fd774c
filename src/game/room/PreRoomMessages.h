// Team rooms ("pre-rooms"), in which players gather for a shared battle. A preroomid names one such room; a
// preroomdataid is the TeamRoomTableData row that it is for: one instance at one difficulty.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/friend/FriendRecords.h"
#include "game/room/RoomEnums.h"

namespace vextor {

/// Who may join the player's room, and how long it lasts.
struct PreRoomLimitInfo {
  Optional<1, int32_t> lvllimitdown;  // the lowest player level
  Optional<2, int32_t> lvllimitup;    // the highest
  Optional<3, int32_t> openness;      // TeamOpenness
  Optional<4, int64_t> remainingsecs;
  Undeclared undeclared;
};

/// A member of the player's room.
struct PreRoomPlayerInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> portrait;
  Optional<3, int32_t> portraitframe;
  Optional<4, std::string> name;
  Optional<5, bool> ismaster;
  Optional<7, int32_t> level;
  Optional<9, bool> ready;
  Optional<10, int64_t> guildid;
  Optional<11, std::string> guildname;
  Optional<12, int32_t> onlinestatus;  // the page of the slot's state display
  Undeclared undeclared;
};

/// A room as the lobby lists it.
struct PreRoomInfo {
  Optional<1, int64_t> preroomid;
  Repeated<2, FriendInfo> teaminfo;  // its members
  Optional<3, int32_t> preroomdataid;
  Optional<4, int64_t> masterguid;
  Optional<5, std::string> mastername;
  Optional<6, int32_t> levellimit;
  Optional<7, int32_t> lvllimitdown;
  Optional<8, int32_t> lvllimitup;
  Optional<9, int32_t> openness;       // TeamOpenness
  Optional<10, int32_t> preroomstate;  // PreRoomState
  Undeclared undeclared;
};

// Finding, founding and leaving

/// Asks for all rooms, for those of one instance, or for those of one difficulty of it.
struct GameMessage_CGPreRoomInfo {
  static constexpr GameMessageDefine messageId{1295};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> preroomtype;  // PreRoomType
  Optional<3, int32_t> instanceid;   // a TeamIndexTableData row
  Undeclared undeclared;
};

/// The rooms found.
struct GameMessage_GCPreRoomInfoRET {
  static constexpr GameMessageDefine messageId{1296};
  Optional<1, int32_t> result;
  Repeated<2, vextor::PreRoomInfo> PreRoomInfo;
  Undeclared undeclared;
};

/// Founds a room.
struct GameMessage_CGPreRoomCreate {
  static constexpr GameMessageDefine messageId{1151};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> lvllimitdown;
  Optional<3, int32_t> lvllimitup;
  Optional<4, int32_t> openness;  // TeamOpenness
  Undeclared undeclared;
};

/// The new room, with its founder as the only member.
struct GameMessage_GCPreRoomCreateRET {
  static constexpr GameMessageDefine messageId{1152};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, PreRoomPlayerInfo> playerinfo;
  Optional<4, PreRoomLimitInfo> limitinfo;
  Optional<5, int32_t> preroomdataid;
  Undeclared undeclared;
};

/// Joins a room.
struct GameMessage_CGPreRoomEnter {
  static constexpr GameMessageDefine messageId{1297};
  Optional<1, int64_t> preroomid;
  Optional<2, bool> ready;
  Undeclared undeclared;
};

/// The room joined.
struct GameMessage_GCPreRoomEnterRET {
  static constexpr GameMessageDefine messageId{1298};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

/// Joins any open room that suits; narrowed like CGPreRoomInfo.
struct GameMessage_CGPreRoomOneKeyEnter {
  static constexpr GameMessageDefine messageId{1299};
  Optional<1, int32_t> preroomdataid;
  Optional<2, int32_t> preroomtype;
  Optional<3, int32_t> instanceid;
  Optional<4, bool> ready;
  Undeclared undeclared;
};

/// The room that the server picked.
struct GameMessage_GCPreRoomOneKeyEnterRET {
  static constexpr GameMessageDefine messageId{1300};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

/// Leaves the room.
struct GameMessage_CGPreRoomLeave {
  static constexpr GameMessageDefine messageId{1157};
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

/// Whether the player is out.
struct GameMessage_GCPreRoomLeaveRET {
  static constexpr GameMessageDefine messageId{1158};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: the end of a room's time comes unasked.
struct GameMessage_CGPreRoomTimeOut {
  static constexpr GameMessageDefine messageId{1169};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

/// The room's time is up, and it is dissolved.
struct GameMessage_GCPreRoomTimeOutRET {
  static constexpr GameMessageDefine messageId{1170};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

// Invitations

/// Invites a player into the room.
struct GameMessage_CGPreRoomInvitePlayer {
  static constexpr GameMessageDefine messageId{1153};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> playerguid;
  Optional<3, int32_t> preroomdataid;
  Undeclared undeclared;
};

/// Whether the invitation went out.
struct GameMessage_GCPreRoomInvitePlayerRET {
  static constexpr GameMessageDefine messageId{1154};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: invitations come unasked.
struct GameMessage_CGPreRoomBeInvited {
  static constexpr GameMessageDefine messageId{1163};
  Optional<1, int64_t> dummy;
  Undeclared undeclared;
};

/// An invitation, and who sends it.
struct GameMessage_GCPreRoomBeInvitedRET {
  static constexpr GameMessageDefine messageId{1164};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, std::string> playername;
  Optional<5, int32_t> preroomdataid;
  Optional<6, int32_t> playerlevel;
  Optional<7, int32_t> portrait;
  Optional<8, int32_t> portraitframe;
  Undeclared undeclared;
};

/// Answers an invitation.
struct GameMessage_CGPreRoomReplyInvite {
  static constexpr GameMessageDefine messageId{1155};
  Optional<1, int64_t> preroomid;
  Optional<2, int32_t> reply;  // InviteReply
  Optional<3, int64_t> inviter;
  Optional<5, int32_t> preroomdataid;
  Undeclared undeclared;
};

/// After an agreement, the room joined.
struct GameMessage_GCPreRoomReplyInviteRET {
  static constexpr GameMessageDefine messageId{1156};
  Optional<1, int32_t> result;
  Repeated<2, PreRoomPlayerInfo> infos;
  Optional<3, int32_t> preroomdataid;
  Optional<4, int32_t> reply;  // InviteReply
  Optional<5, PreRoomLimitInfo> limitinfo;
  Optional<6, int64_t> preroomid;
  Undeclared undeclared;
};

/// Never sent: a refusal is a CGPreRoomReplyInvite.
struct GameMessage_CGPreRoomReject {
  static constexpr GameMessageDefine messageId{1167};
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

/// Tells the inviter who has refused.
struct GameMessage_GCPreRoomRejectRET {
  static constexpr GameMessageDefine messageId{1168};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, std::string> playername;
  Undeclared undeclared;
};

// The master's powers

/// Changes what the room is for and who may join.
struct GameMessage_CGPreRoomChangePreRoomType {
  static constexpr GameMessageDefine messageId{1539};
  Optional<1, int64_t> preroomid;
  Optional<2, int32_t> preroomdataid;
  Optional<3, int32_t> lvllimitdown;
  Optional<4, int32_t> lvllimitup;
  Optional<5, int32_t> openness;  // TeamOpenness
  Undeclared undeclared;
};

/// The changed room.
struct GameMessage_GCPreRoomChangePreRoomTypeRET {
  static constexpr GameMessageDefine messageId{1540};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Repeated<4, std::string> playernamelist;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Optional<6, int32_t> preroomdataid;
  Repeated<7, int64_t> nopassplayers;  // with an error: the members who stand in the way
  Undeclared undeclared;
};

/// Hands the room to another member.
struct GameMessage_CGPreRoomChangeMaster {
  static constexpr GameMessageDefine messageId{1537};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> targetguid;
  Undeclared undeclared;
};

/// The members, with the new master marked.
struct GameMessage_GCPreRoomChangeMasterRET {
  static constexpr GameMessageDefine messageId{1538};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Undeclared undeclared;
};

/// Removes a member.
struct GameMessage_CGPreRoomKickPlayer {
  static constexpr GameMessageDefine messageId{1165};
  Optional<1, int64_t> preroomid;
  Optional<2, int64_t> kickguid;
  Optional<3, int32_t> preroomdataid;
  Undeclared undeclared;
};

/// The member kickguid is gone, whoever asked for it.
struct GameMessage_GCPreRoomKickPlayerRET {
  static constexpr GameMessageDefine messageId{1166};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Optional<3, int64_t> playerguid;
  Optional<4, int64_t> kickguid;
  Undeclared undeclared;
};

/// Never sent: being removed comes unasked.
struct GameMessage_CGPreRoomBeKickPlayer {
  static constexpr GameMessageDefine messageId{1561};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player has been removed from the room.
struct GameMessage_GCPreRoomBeKickPlayerRET {
  static constexpr GameMessageDefine messageId{1562};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

// Into battle and back

/// Declares readiness, or takes it back.
struct GameMessage_CGPreRoomReady {
  static constexpr GameMessageDefine messageId{1171};
  Optional<1, bool> ready;
  Optional<2, int64_t> preroomid;
  Undeclared undeclared;
};

/// The readiness of any member has changed.
struct GameMessage_GCPreRoomReadyRET {
  static constexpr GameMessageDefine messageId{1172};
  Optional<1, int32_t> result;
  Optional<2, bool> ready;
  Optional<3, int64_t> playerguid;
  Undeclared undeclared;
};

/// The master starts the battle.
struct GameMessage_CGPreRoomStart {
  static constexpr GameMessageDefine messageId{1037};
  static constexpr bool spends = true;
  static constexpr GameMessageDefine otherAnswers[]{GameMessageDefine{1554}, GameMessageDefine{1644}};  // a room
  Optional<1, int64_t> preroomid;
  Undeclared undeclared;
};

/// Whether it starts.
struct GameMessage_GCPreRoomStartRET {
  static constexpr GameMessageDefine messageId{1038};
  Optional<1, int32_t> result;
  Repeated<2, int64_t> nopassplayers;  // with an error: the members who stand in the way
  Undeclared undeclared;
};

/// Returns to the room and asks for its state.
struct GameMessage_CGPreRoomUpdate {
  static constexpr GameMessageDefine messageId{1161};
  Optional<1, bool> ready;  // always false
  Undeclared undeclared;
};

/// The room as it is now.
struct GameMessage_GCPreRoomUpdateRET {
  static constexpr GameMessageDefine messageId{1162};
  Optional<1, int32_t> result;  // 3545: the player has no room any more
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

/// Asks for another run with the same players. Only scripts send it.
struct GameMessage_CGPreRoomOneMoreTime {
  static constexpr GameMessageDefine messageId{1327};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The room for that run.
struct GameMessage_GCPreRoomOneMoreTimeRET {
  static constexpr GameMessageDefine messageId{1328};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;
  Repeated<3, PreRoomPlayerInfo> infos;
  Optional<4, int32_t> preroomdataid;
  Optional<5, PreRoomLimitInfo> limitinfo;
  Undeclared undeclared;
};

/// Asks whether the player still belongs to a battle or a team room.
struct GameMessage_CGReqRoomInfo {
  static constexpr GameMessageDefine messageId{1301};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Where the player still belongs; a battle comes before a team room.
struct GameMessage_GCReqRoomInfoRET {
  static constexpr GameMessageDefine messageId{1302};
  Optional<1, int32_t> result;
  Optional<2, int64_t> preroomid;  // 0 or less for none
  Optional<3, int32_t> roomserverid;
  Optional<4, int64_t> roomguid;  // of the battle; 0 or less for none
  Optional<5, int32_t> roomtype;  // RoomType
  Undeclared undeclared;
};

/// Declines to return to the team room.
struct GameMessage_CGPreRoomEnterGameCancel {
  static constexpr GameMessageDefine messageId{1563};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Acknowledges that.
struct GameMessage_GCPreRoomEnterGameCancelRET {
  static constexpr GameMessageDefine messageId{1564};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily PreRoomMessages();

}  // namespace vextor
