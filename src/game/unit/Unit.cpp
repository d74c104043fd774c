// What heroes, leaders, guardian beasts and enemies have in common adds to the client.
#include "framework/Client.h"
#include "game/account/FetchChain.h"
#include "game/hero/HeroMessages.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitExports.h"
#include "game/unit/UnitRequests.h"
#include "game/unit/ui/TipHeroAndCardWindow.h"
#include "game/unit/ui/UnitWidgets.h"

namespace vextor {

void AddUnit(Client& client) {
  KeepInMirror<ServerHeroData>(client);
  OnFetched<GameMessage_GCFetchHeroInventoryRet>(client, ServerDataType::HeroData, RequireHeroData, [](auto& reply) {
    Mirror<ServerHeroData>().InitDataFromServer(reply);
  });
  OnFetched<GameMessage_GCFectchHeroCollectionRET>(
      client, ServerDataType::HeroCollection, RequireCollectData,
      [](auto& reply) { Mirror<ServerHeroData>().InitCollectDataFromServer(reply.heroGroupId); });

  client.Popup(EnforceWindowPage::TipHeroCardWindow, Make<TipHeroAndCardWindow>);
  AddUnitWidgets(client);

  ExportUnits(client);
}

}  // namespace vextor
