// What the team rooms' events and windows are given.
#pragma once

#include "game/room/PreRoomMessages.h"

namespace vextor {

struct TeamIndexTableData;
struct TeamRoomTableData;

/// Opens the lobby at one difficulty.
struct PreRoomPlatformWindowArgs {
  int roomid = 0;  ///< a TeamRoomTableData row
};

enum class RoomInfoState { Create, Change };

struct CreatePreRoomArgs {
  // What is chosen at first in a new room; either may be null.
  const TeamRoomTableData* roomData = nullptr;
  const TeamIndexTableData* teamIndex = nullptr;
  RoomInfoState state = RoomInfoState::Create;
};

struct ReceivePreRoomInvitationWindowArgs {
  GameMessage_GCPreRoomBeInvitedRET msg;
  double age = 0;  ///< seconds since it came
};

struct PreRoomPlayerMenuWindowArgs {
  int64_t guid = 0;
};

/// Leads from a result screen back into the team room.
struct PreRoomArgs {
  bool isReady = false;
};

enum class InvitaState { Normal = 10000, Invited, Rejected };

/// Of OnPreRoomRejectRefreshRET: what has become of the invitation of a player.
struct PreRoomRejectRefreshArgs {
  InvitaState type = InvitaState::Normal;
  int64_t guid = 0;
};

}  // namespace vextor
