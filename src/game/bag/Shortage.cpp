#include "game/bag/Shortage.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/common/Prompt.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

namespace {

void TellOfShortage(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  const auto text = [&](std::string_view key) {
    return LocalizedDataTool::GetStringWithFormat(key, item ? LocalizedDataTool::GetString(item->name) : "");
  };
  const MaterialBuyData* way = Table<MaterialDataSet>().GetMaterialBuyData(itemId);
  if (way) {
    if (way->buyEntrance == 0) return GotoBuyEntrance(itemId);
    if (way->entranceConfirm != 0)
      return Windows().ShowWarning(text("RESOURCE_LACK_CONFIRM"), [itemId] { GotoBuyEntrance(itemId); });
    if (way->tipsonly == 0) GotoBuyEntrance(itemId);
  }
  if (way || item) Windows().ShowPopWarning(text("RESOURCE_LACK"));
}

constexpr int inShop = 2;  // a way to buy

const MaterialBuyData* WayToBuy(int itemId) {
  const auto& materials = Table<MaterialDataSet>();
  const MaterialBuyData* way = materials.GetMaterialBuyData(itemId);
  return way ? way : materials.GetMaterialBuyData(ItemSetMsgCtrl::GetItemType(itemId));
}

}  // namespace

bool CheckMaterialIsFull(int itemId, int64_t count) {
  if (Mirror<ServerBagData>().GetItemCount(itemId) >= count) return true;
  TellOfShortage(itemId);
  return false;
}

bool IsSoldInShop(int itemId) {
  const MaterialBuyData* way = WayToBuy(itemId);
  return way && way->buyEntrance == inShop;
}

void GotoBuyEntrance(int itemId, int goodsId) {
  const MaterialBuyData* way = WayToBuy(itemId);
  if (!way) return;

  if (way->buyEntrance == inShop) {
    PostEvent(MessageDefine::OnQuickIntoShop);
    Windows().CloseEnforceWindow();
    Windows().GoToPage(WindowPage::ShopWindow,
                       ShopWindowArgs{way->param, way->isgoods == 1 ? goodsId : ShopWindowArgs::noGoods});
  } else {
    Windows().OpenEnforceWindow(EnforceWindowPage::QuickPurchaseWindow, IntArg{itemId});
  }
}

void ShowMaterialNotEnough(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  if (!item) return LogSystem::Error("item not exid id : {0}", itemId);
  ShowPromptByDesId("FUNCTION_MATERIAL_SHORT", {LocalizedDataTool::GetString(item->name)});
}

void ShowQuickGoToShopWarning(int itemId) {
  Windows().OpenEnforceWindow(EnforceWindowPage::QuickGoToShopWindow, WarningGoToShopWindowArg{itemId});
}

}  // namespace vextor
