// What the endless tower adds to the client.
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/tower/TowerMessages.h"
#include "game/tower/TowerTables.h"

namespace vextor {

void AddTower(Client& client) {
  client.Table<InfiniteTowerDataSet>();

  client.Messages(TowerMessages());

  KeepFetched<GameMessage_GCGetInfiniteTowerInfoRET>(client, ServerDataType::InfiniteTowerData);
  client.OnAnyResult<GameMessage_GCGetSearchGodsInfoRET>([](auto& reply) {
    if (reply.result != 0) return;
    Windows().GoToPage(reply.mapid != 0 ? WindowPage::SearchGodWindow : WindowPage::PrepositionWindow);
  });
}

}  // namespace vextor
