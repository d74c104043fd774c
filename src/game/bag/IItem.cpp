#include "game/bag/IItem.h"

#include "game/equipment/ServerEquipData.h"

namespace vextor {

EquipPtr IItem::GetServerEquipByEquipInfo(const equipInfo& piece) const {
  return isEquip ? std::make_shared<ServerEquipData>(piece) : nullptr;
}

}  // namespace vextor
