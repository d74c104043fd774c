#include "game/bag/ui/PlainIcon.h"

#include "game/bag/BagEnums.h"
#include "game/bag/ClientItemData.h"
#include "game/common/ui/UITool.h"

namespace vextor {
namespace {

std::string PictureOf(const ClientItemData& data) {
  const std::string_view icon = data.GetIcon();
  if (data.GetItem() && data.GetItem()->isCurrent) return UITool::GetResourceIcon(icon);
  switch (data.Record<HeroInfo>() ? ITEM_TYPE_HERO_CARD : data.GetItemType()) {
    case ITEM_TYPE_HERO_CARD:
    case ITEM_TYPE_HERO_FRAGMENT:
    case ITEM_TYPE_GODBEAST_CARD: return UITool::GetHeroIcon(icon);
    case ITEM_TYPE_FASHION: return UITool::GetAchivesHeroIcon(icon);
    case ITEM_TYPE_EQUIPMENT: return UITool::GetEquipIcon(icon);
    case ITEM_TYPE_BUFF: return UITool::GetPublicRes(icon);
    default: return UITool::GetItemIcon(icon);
  }
}

}  // namespace

void ShowItem(const Node& slot, int itemId, std::string_view count) {
  slot.Icon(PictureOf(ClientItemData({.itemId = itemId}))).Text(count);
}

void PlainIcon::Init(const ClientItemData& data, IconStyle style) {
  ui.Icon(PictureOf(data)).Text(style.shownum ? std::to_string(data.GetCount()) : "");
}

}  // namespace vextor
