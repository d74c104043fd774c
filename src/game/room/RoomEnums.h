// The kinds and states of team rooms ("pre-rooms"), where players gather, and of the rooms in which they fight.
#pragma once

#include <cstdint>

namespace vextor {

/// The kind of battle that a room runs.
enum RoomType : int32_t {
  ROOMTYPE_NORMAL = 0,
  ROOMTYPE_PVETOWER = 1,
  ROOMTYPE_PVP = 2,
  ROOMTYPE_INSTANCE = 3,
  ROOMTYPE_ANABASIS = 4,
  ROOMTYPE_PVCCLASS = 5,
  ROOMTYPE_PVCTRAIN = 6,
  ROOMTYPE_PVESECRETAREA = 7,
  ROOMTYPE_PVESEARCHGODS = 8,
  ROOMTYPE_PVEACTIVITY = 9,
  ROOMTYPE_PVEPLOT = 10,
  ROOMTYPE_TEST = 1000,
};

/// The player's answer when asked to return to a battle.
enum ReplyReEnterRoom : int32_t {
  Reply_ReEnterRoom_Reject = 0,
  Reply_ReEnterRoom_Agree = 1,
};

/// What a team room gathers for.
enum PreRoomType : int32_t {
  PreRoom_Type_None = -1,
  PreRoom_Type_ALL = 0,  // in a search: any kind
  PreRoom_Type_MultiChallenge = 100,
  PreRoom_Type_SecretArea = 101,
  PreRoom_Type_CatchGhost = 102,
  PreRoom_Type_Max = 103,
};

/// Where a team room stands.
enum PreRoomState : int32_t {
  PRS_NONE = -1,
  PRS_WATING = 0,
  PRS_FULL = 1,
  PRS_MATCHING = 2,
  PRS_FIGHTING = 3,
  PRS_OVER = 4,
};

/// Whether strangers may join a team room.
enum TeamOpenness : int32_t {
  TEAMOPENNESS_OPEN = 1,
  TEAMOPENNESS_PRIVACY = 2,
};

/// The answer to an invitation into a team room.
enum InviteReply : int32_t {
  Invite_Reply_Agree = 0,
  Invite_Reply_Reject = 1,
  Invite_Reply_NotOpen = 2,  // given by the client: the instance is still locked
};

/// How many players a team room holds.
enum TeamGroupType : int32_t {
  TEAMGROUPTYPE_DOUBLE = 0,
  TEAMGROUPTYPE_FOUR = 1,
};

}  // namespace vextor
