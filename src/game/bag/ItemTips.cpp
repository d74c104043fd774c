#include "game/bag/ItemTips.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ClientItemData.h"

namespace vextor {

void ShowTip(const ClientItemData& item) {
  if (item.GetItemType() == ITEM_TYPE_HERO_CARD || item.Record<HeroInfo>()) return ShowHeroAndCardTip(item);
  if (item.Record<GodBeastInfo>()) return ShowGodBeastTip(item);
  if (item.GetItemType() == ITEM_TYPE_FASHION) return ShowFashionTip(item);
  ShowItemTip(item);
}

void ShowItemTip(const ClientItemData& item) { Windows().OpenEnforceWindow(EnforceWindowPage::TipItemWindow, item); }

void ShowFashionTip(const ClientItemData& skin) {
  Windows().OpenEnforceWindow(EnforceWindowPage::TipFashionWindow, skin);
}

void ShowHeroAndCardTip(const ClientItemData& hero) {
  Windows().OpenEnforceWindow(EnforceWindowPage::TipHeroCardWindow, hero);
}

void ShowEquipTip(const ClientItemData& piece) {
  Windows().OpenEnforceWindow(EnforceWindowPage::TipEquipWindow, piece);
}

void ShowGodBeastTip(const ClientItemData& beast) {
  Windows().OpenEnforceWindow(EnforceWindowPage::TipGodBeastWindow, beast);
}

}  // namespace vextor
