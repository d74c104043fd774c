// What the endless tower adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/tower/TowerMessages.h"
#include "game/tower/TowerTables.h"

namespace vextor {

void AddTower(Client& client) {
  client.Table<InfiniteTowerDataSet>();

  client.Messages(TowerMessages());

  KeepFetched<GameMessage_GCGetInfiniteTowerInfoRET>(client, ServerDataType::InfiniteTowerData);
}

}  // namespace vextor
