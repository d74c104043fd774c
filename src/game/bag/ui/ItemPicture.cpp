#include "game/bag/ui/ItemPicture.h"

#include "engine/Text.h"
#include "engine/ui/Packages.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ClientItemData.h"
#include "game/common/ui/UITool.h"

namespace vextor {

std::string PictureOfKind(const ClientItemData& data) {
  const std::string_view icon = data.GetIcon();
  if (data.GetItem() && data.GetItem()->isCurrent) return UITool::GetResourceIcon(icon);
  switch (data.Record<HeroInfo>() ? ITEM_TYPE_HERO_CARD : data.GetItemType()) {
    case ITEM_TYPE_HERO_CARD:
    case ITEM_TYPE_HERO_FRAGMENT:
    case ITEM_TYPE_GODBEAST_CARD: return UITool::GetHeroIcon(icon);
    case ITEM_TYPE_FASHION: return UITool::GetAchivesHeroIcon(icon);
    case ITEM_TYPE_EQUIPMENT: return UITool::GetEquipIcon(icon);
    case ITEM_TYPE_BUFF: return UITool::GetPublicRes(icon);
    case ITEM_TYPE_PORTRAIT:
    case ITEM_TYPE_PORTRAITFRAME: return UITool::GetPortraitIcon(icon);
    default: return UITool::GetItemIcon(icon);
  }
}

std::string ItemPicture(int itemId) {
  const ClientItemData data({.itemId = itemId});
  const std::string resource = UITool::GetResourceIcon(data.GetIcon());
  return Packages::Instance().Supplies(resource) ? resource : PictureOfKind(data);
}

std::string PictureOfItem(const ClientItemData& data) {
  const std::string material = UITool::GetItemIcon(data.GetIcon());
  return Packages::Instance().Supplies(material) ? material : PictureOfKind(data);
}

std::string QualityFrame(int quality) {
  const std::string list = ConstantDataTool::GetStrVal("item_class");
  const auto frames = Split(list, ',');
  return quality >= 0 && quality < std::ssize(frames) ? UITool::GetItemIcon(frames[quality]) : "";
}

std::string SuitBadge(int suitId) {
  constexpr int64_t first = 100;
  return UITool::GetEquipIcon(std::to_string(first + suitId));
}

void ShowItem(const Node& slot, int itemId, std::string_view count) { slot.Icon(ItemPicture(itemId)).Text(count); }

}  // namespace vextor
