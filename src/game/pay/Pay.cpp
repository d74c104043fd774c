// What payments add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/pay/PayMessages.h"
#include "game/pay/PayTables.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddPay(Client& client) {
  client.Table<RechargeDataSet>();
  client.Table<GiftPackDataSet>();
  client.Table<MonthCardDataSet>();

  client.Messages(PayMessages());

  KeepFetched<GameMessage_GCGetMonthCardInfoRET>(client, ServerDataType::MounthCardData);
  KeepFetched<GameMessage_GCGetAccumulateRechargeInfoRET>(client, ServerDataType::AccumulateRechargeData);
  KeepFetched<GameMessage_GCGiftShopInfoRET>(client, ServerDataType::GiftShopData);
}

}  // namespace vextor
