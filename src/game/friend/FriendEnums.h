// How players stand to each other, and what they can do about it.
#pragma once

#include <cstdint>

namespace vextor {

/// What another player is to this one.
enum FriendStatus : int32_t {
  FRIENDSTATUS_NOTFRIEND = 0,
  FRIENDSTATUS_APPLY = 1,  // they have applied
  FRIENDSTATUS_FRIEND = 2,
  FRIENDSTATUS_ADD = 3,     // this player has applied to them
  FRIENDSTATUS_ACCUSE = 9,  // blocked
};

/// What a player is doing.
enum PlayerOnlineStatus : int32_t {
  PLAYER_OFFLINE = 0,
  PLAYER_ONLINE = 1,
  PLAYER_FIGHTING = 2,
  PLAYER_IN_ROOM = 4,  // in a team room
  PLAYER_DUP_LOGIN_KICK = 9,
};

/// What can be done about friendships. The last three concern nobody in particular.
enum FriendOperateType : int32_t {
  FRO_APPLY = 0,
  FRO_DEL = 1,
  FRO_AGREE_APPLY = 2,
  FRO_REFUSE_APPLY = 3,
  FRO_REFUSE_ALL = 4,
  FRO_FORBID_APPLY = 5,
  FRO_ALLOW_APPLY = 6,
};

/// The day's friend point, in one direction.
enum FriendPointStat : int32_t {
  SendFriend_NoSend = 0,
  SendFriend_Send = 1,     // sent, not yet collected
  SendFriend_Receive = 2,  // collected
};

/// The list from which a player was picked.
enum FListType : int32_t {
  FListType_Friend = 0,
  FListType_Guild = 1,
};

/// What strangers are suggested for.
enum RandomPlayerListType : int32_t {
  RandomPlayerList_RecommendFriend = 1,
  RandomPlayerList_Team = 2,
};

/// What can be done about a nuisance.
enum AccusationType : int32_t {
  AccusationType_Accuse = 0,  // report, which also blocks
  AccusationType_Shield = 1,  // block: hide their messages
  AccusationType_Cancel_Shield = 2,
};

}  // namespace vextor
