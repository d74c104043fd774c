// For what the client asks by itself, as when the day turns. What it asks because of the answer is its own too.
#pragma once

#include "framework/network/NetworkSystem.h"

namespace vextor {

/// The player has not asked for what is sent while it lives: they do not wait for it, and need not hear that it is
/// refused.
struct Unprompted {
  Unprompted() { ++NetworkSystem::Instance().unprompted_; }
  Unprompted(const Unprompted&) = delete;
  ~Unprompted() { --NetworkSystem::Instance().unprompted_; }
};

}  // namespace vextor
