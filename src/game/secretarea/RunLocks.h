// Which runs through the secret area are open: its levels, and on some days the races on them.
#pragma once

#include "game/common/Refusal.h"

namespace vextor {

struct TeamRoomTableData;

Refusal WhyRunLocked(const TeamRoomTableData& run);

}  // namespace vextor
