// What payments add to the client.
#include "framework/Client.h"
#include "game/pay/PayExports.h"
#include "game/pay/PayHandlers.h"
#include "game/pay/PayMessages.h"
#include "game/pay/PayTables.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerMonthCard.h"
#include "game/pay/ui/ChargeEntries.h"
#include "game/pay/ui/PayBackWarningWindow.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ShopTabs.h"

namespace vextor {

void AddPay(Client& client) {
  client.Table<RechargeDataSet>();
  client.Table<MonthCardDataSet>();

  client.Messages(PayMessages());
  KeepPerRole<ServerMonthCard>(client);
  KeepInMirror<ServerAccumulateRecharge>(client);
  KeepInMirror<ServerPayData>(client);
  ForgetWithRole(client, [] { Mirror<ServerPayData>().ClearOrderInfo(); });

  AddPayHandlers(client);

  client.Popup(EnforceWindowPage::PayBackWarningWindow, Make<PayBackWarningWindow>);
  client.Component<RechargeShopItem>();
  client.Component<ExchangeShopItem>();
  client.Component<MonthCardItem>();
  client.Component<AccumulateRechargeItem>();

  ExportPay(client);
}

}  // namespace vextor
