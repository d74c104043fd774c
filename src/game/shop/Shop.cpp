// What shops add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/shop/ShopMessages.h"
#include "game/shop/ShopTables.h"

namespace vextor {

void AddShop(Client& client) {
  client.Table<ShopDataSet>();

  client.Messages(ShopMessages());

  KeepFetched<GameMessage_GCSecretShopInfoRET>(client, ServerDataType::SecretShopData);
}

}  // namespace vextor
