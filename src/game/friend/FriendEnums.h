// The protocol's enums of friend.
#pragma once

#include <cstdint>

namespace vextor {

enum FListType : int32_t {
  FListType_Friend = 0,
  FListType_Guild = 1,
};

enum FriendOperateType : int32_t {
  FRO_APPLY = 0,
  FRO_DEL = 1,
  FRO_AGREE_APPLY = 2,
  FRO_REFUSE_APPLY = 3,
  FRO_REFUSE_ALL = 4,
  FRO_FORBID_APPLY = 5,
  FRO_ALLOW_APPLY = 6,
};

enum FriendPointStat : int32_t {
  SendFriend_NoSend = 0,
  SendFriend_Send = 1,
  SendFriend_Receive = 2,
};

enum FriendStatus : int32_t {
  FRIENDSTATUS_NOTFRIEND = 0,
  FRIENDSTATUS_APPLY = 1,
  FRIENDSTATUS_FRIEND = 2,
  FRIENDSTATUS_ADD = 3,
  FRIENDSTATUS_ACCUSE = 9,
};

enum AccusationType : int32_t {
  AccusationType_Accuse = 0,
  AccusationType_Shield = 1,
  AccusationType_Cancel_Shield = 2,
};

enum InviteReply : int32_t {
  Invite_Reply_Agree = 0,
  Invite_Reply_Reject = 1,
  Invite_Reply_NotOpen = 2,
};

enum PlayerOnlineStatus : int32_t {
  PLAYER_OFFLINE = 0,
  PLAYER_ONLINE = 1,
  PLAYER_FIGHTING = 2,
  PLAYER_IN_ROOM = 4,
  PLAYER_DUP_LOGIN_KICK = 9,
};

enum RandomPlayerListType : int32_t {
  RandomPlayerList_RecommendFriend = 1,
  RandomPlayerList_Team = 2,
};

}  // namespace vextor
