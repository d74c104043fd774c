// For a mode that is loading.
#pragma once

#include "framework/network/NetworkSystem.h"

namespace vextor {

/// Holds the received messages back while it lives, also those of a new connection, so that none finds the scene half
/// built.
struct DispatchPause {
  DispatchPause() { ++NetworkSystem::Instance().pauses_; }
  DispatchPause(const DispatchPause&) = delete;
  ~DispatchPause() { --NetworkSystem::Instance().pauses_; }
};

}  // namespace vextor
