// The protocol's enums of beast.
#pragma once

#include <cstdint>

namespace vextor {

enum GodBeastEquipSlot : int32_t {
  GBES_body = 0,
  GBES_Slot1 = 1,
  GBES_Slot2 = 2,
  GBES_Slot3 = 3,
};

}  // namespace vextor
