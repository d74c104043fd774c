// What draws add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaNotices.h"
#include "game/gacha/GachaTables.h"
#include "game/player/FetchChain.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void AddGacha(Client& client) {
  client.Table<GachaDataSet>();

  client.Messages(GachaMessages());

  OnFetched<GameMessage_GCRequestGachaInfoRET>(client, ServerDataType::GachaBaodiData, [](auto& reply) {
    Mirror().playerData->InitGachaBaodiFormServer(reply);
  });

  AddGachaNotices(client);
}

}  // namespace vextor
