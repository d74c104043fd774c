// What the team rooms' events and windows are given.
#pragma once

#include <cstdint>

namespace vextor {

/// Leads from a result screen back into the team room; opens the CreatePreRoomWindow.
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
