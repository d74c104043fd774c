// What payments add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/pay/PayMessages.h"
#include "game/pay/PayTables.h"

namespace vextor {

void AddPay(Client& client) {
  client.Table<RechargeDataSet>();
  client.Table<GiftPackDataSet>();
  client.Table<MonthCardDataSet>();

  client.Messages(PayMessages());
}

}  // namespace vextor
