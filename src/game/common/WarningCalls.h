#pragma once

#include "engine/Signal.h"

namespace vextor {

/// What the player's answer to a question leads to; each may be left out.
struct WarningCalls {
  Action confirmCall;
  Action cancelCall;
  Action defaultCall;  ///< there was nothing to warn of; for a full bag: go on all the same
};

}  // namespace vextor
