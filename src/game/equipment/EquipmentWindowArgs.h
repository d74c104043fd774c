// What the page of a hero's equipment, and the popup that raises a piece for gold, are opened with.
#pragma once

#include <memory>

namespace vextor {

class NormalHero;
class ServerEquipData;

struct EquipmentWindowArgs {
  std::shared_ptr<NormalHero> hero;
};

struct EquipLevelupWindowArgs {
  std::shared_ptr<ServerEquipData> equip;
};

}  // namespace vextor
