// What the page that strengthens a piece is opened with.
#pragma once

#include <memory>

namespace vextor {

class ServerEquipData;

struct EquipStrengthWindowArgs {
  std::shared_ptr<ServerEquipData> equip;
};

}  // namespace vextor
