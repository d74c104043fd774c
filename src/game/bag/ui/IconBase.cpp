#include "game/bag/ui/IconBase.h"

#include "game/bag/BagEnums.h"

namespace vextor {

std::string_view IconBase::GetResource(int itemType) {
  switch (itemType) {
    case ITEM_TYPE_HERO_CARD: return "ui://CommonTools/HeroCardIcon";
    case ITEM_TYPE_HERO_FRAGMENT:
    case ITEM_TYPE_GODBEAST_CARD: return "ui://CommonTools/PieceIcon";
    case ITEM_TYPE_FASHION: return "ui://CommonTools/FashionIcon";
    case ITEM_TYPE_EQUIPMENT: return "ui://CommonTools/EquipCardIcon";
    case ITEM_TYPE_BUFF: return "ui://CommonTools/BuffIcon";
    default: return "ui://CommonTools/ItemIcon2";
  }
}

}  // namespace vextor
