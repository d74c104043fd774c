#pragma once

#include "engine/Signal.h"

namespace vextor {

/// While it is kept, the phone's back key goes to the windows, but for the time in which they are not `ready`.
Subscription BackKeyToWindows(std::function<bool()> ready = {});

}  // namespace vextor
