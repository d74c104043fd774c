#include "game/bag/ItemTips.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/ClientItemData.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/Warnings.h"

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

void ShowRewardWarning(const rewardsdata& reward, Action endEvent) {
  if (!reward.normal.Has()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::RewardWarningWindow,
                              RewardWarningWindowArgs{*reward.normal, std::move(endEvent)});
}

void ShowBoxReward(int dropId) {
  Windows().OpenEnforceWindow(EnforceWindowPage::BoxShowWarningWindow, BoxWarningWindowArgs{.boxId = dropId});
}

void ShowMaterialNotEnough(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  if (!item) return LogSystem::Error("item not exid id : {0}", itemId);
  ShowPromptByDesId("FUNCTION_MATERIAL_SHORT", {LocalizedDataTool::GetString(item->name)});
}

}  // namespace vextor
