#include "game/bag/BuyEntrance.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/ItemSetMsgCtrl.h"

namespace vextor {

void GotoBuyEntrance(int itemId, int goodsId) {
  constexpr int inShop = 2;
  const auto& materials = Table<MaterialDataSet>();
  const MaterialBuyData* way = materials.GetMaterialBuyData(itemId);
  if (!way) way = materials.GetMaterialBuyData(ItemSetMsgCtrl::GetItemType(itemId));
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

}  // namespace vextor
