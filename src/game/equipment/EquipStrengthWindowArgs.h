// What the page that strengthens a piece is opened with.
#pragma once

#include "game/equipment/ServerEquipData.h"

namespace vextor {

struct EquipStrengthWindowArgs {
  EquipPtr equip;
};

}  // namespace vextor
