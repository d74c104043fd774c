#include "game/bag/ui/IconBase.h"

#include "game/bag/BagEnums.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ItemIcons.h"

namespace vextor {

std::string_view IconBase::GetResource(int itemType) {
  switch (itemType) {
    case ITEM_TYPE_HERO_CARD: return IconHeroCard::item;
    case ITEM_TYPE_HERO_FRAGMENT:
    case ITEM_TYPE_GODBEAST_CARD: return IconHeroPieceBeast::item;
    case ITEM_TYPE_FASHION: return IconFashion::item;
    case ITEM_TYPE_EQUIPMENT: return IconEquipCard::item;
    case ITEM_TYPE_BUFF: return IconBuff::item;
    default: return IconItem::item;
  }
}

IconBase* IconBase::Create(int itemType) {
  const bool plain = itemType == ITEM_TYPE_GODBEAST_CARD || itemType == ITEM_TYPE_BUFF;
  return Node::Create(plain ? IconItem::item : GetResource(itemType)).Is<IconBase>();
}

void IconBase::Init(const ClientItemData& data, IconStyle style) {
  data_ = data;
  ui.Click(style.usetip ? Action([this] { ShowTip(*data_); }) : nullptr);
  Fill(*data_, style);
}

}  // namespace vextor
