// For a mode that is loading.
#pragma once

#include "framework/network/NetworkSystem.h"

namespace vextor {

/// Holds the received messages back while it lives, so that none finds the scene half built.
struct DispatchPause {
  DispatchPause() { NetworkSystem::Instance().PauseProcessNetEvent(true); }
  DispatchPause(const DispatchPause&) = delete;
  ~DispatchPause() { NetworkSystem::Instance().PauseProcessNetEvent(false); }
};

}  // namespace vextor
