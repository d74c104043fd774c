// Whether a record of the battle library keeps to the positions that a field has.
#pragma once

#include "engine/Result.h"
#include "framework/event/EventArgs.h"

namespace vextor {

/// Looks at who is on the field, who acts and who is aimed at. A position that exists may well be empty.
[[nodiscard]] Result<> CheckPositions(const EventArgs& record);

}  // namespace vextor
