// What payments add to the client.
#include <set>

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/Game.h"
#include "game/pay/PayExports.h"
#include "game/pay/PayHandlers.h"
#include "game/pay/PayTables.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerGiftShop.h"
#include "game/pay/ServerMonthCard.h"
#include "game/pay/ui/ChargeEntries.h"
#include "game/pay/ui/PayBackWarningWindow.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ShopTables.h"
#include "game/shop/ShopTabs.h"

namespace vextor {
namespace {

/// Every shop has its nodes from the start, so that one which is unlocked later gets its dot too.
void AddShopNotices(Client& client) {
  using enum NoticeEnum;
  client.NoticeNodes(LDotShopFirstIndex, [](NoticeParam) {
    std::set<int> names;
    for (const ShopData& shop : Table<ShopDataSet>().shopList) names.insert(shop.shopname);
    return NodesOf(names);
  });
  client.NoticeNodes(LDotShopSecondIndex, [](NoticeParam name) {
    return NodesOf(
        RowsWhere(Table<ShopDataSet>().shopList, [name](const ShopData& shop) { return shop.shopname == name.first; }),
        &ShopData::shoptag);
  });
  client.NoticeNodes(LDotShopThreeIndex, [](NoticeParam tag) { return std::vector{tag}; });

  client.Notice(LDotShopThreeIndex, [](NoticeParam tag) {
    const auto opens = [tag](const ShopData& shop) { return shop.shoptag == tag.first && !ShopIsLock(shop); };
    return Mirror<ServerMonthCard>().IsHaveShopRed(tag.first) &&
           std::ranges::any_of(Table<ShopDataSet>().shopList, opens);
  });
}

}  // namespace

void AddPay(Client& client) {
  client.Table<RechargeDataSet>();
  client.Table<GiftPackDataSet>();
  client.Table<MonthCardDataSet>();

  client.Messages(PayMessages());
  KeepInMirror<ServerGiftShop>(client);
  KeepInMirror<ServerMonthCard>(client);
  KeepInMirror<ServerAccumulateRecharge>(client);
  KeepInMirror<ServerPayData>(client);
  ForgetWithRole(client, [] { Mirror<ServerPayData>().ClearOrderInfo(); });

  AddPayHandlers(client);
  AddShopNotices(client);

  client.Popup(EnforceWindowPage::PayBackWarningWindow, Make<PayBackWarningWindow>);
  client.Component<RechargeShopItem>();
  client.Component<ExchangeShopItem>();
  client.Component<MonthCardItem>();
  client.Component<AccumulateRechargeItem>();

  ExportPay(client);
}

}  // namespace vextor
