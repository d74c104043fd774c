// The parts of a guardian beast that have a level.
#pragma once

#include <cstdint>

namespace vextor {

/// What a level-up raises.
enum GodBeastEquipSlot : int32_t {
  GBES_body = 0,  // the beast itself
  GBES_Slot1 = 1,
  GBES_Slot2 = 2,
  GBES_Slot3 = 3,
};

}  // namespace vextor
