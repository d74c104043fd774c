// What the page of a hero's equipment, and the popup that raises a piece for gold, are opened with.
#pragma once

#include "game/equipment/ServerEquipData.h"

namespace vextor {

struct EquipmentWindowArgs {
  std::shared_ptr<NormalHero> hero;
};

struct EquipLevelupWindowArgs {
  EquipPtr equip;
};

}  // namespace vextor
