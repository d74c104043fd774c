// What heroes add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroExports.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroHandlers.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroNotices.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/hero/ui/HeroWidgets.h"
#include "game/hero/ui/TipHeroAndCardWindow.h"
#include "game/player/FetchChain.h"

namespace vextor {

void AddHero(Client& client) {
  client.Table<HeroDataSet>();
  client.Table<HeroAwakeDataSet>();
  client.Table<HeroCombineDataSet>();
  client.Table<HeroFashionDataSet>();
  client.Table<HeroAchivesDataSet>();
  client.Table<StrategyDataSet>();

  client.Messages(HeroMessages());

  client.Popup(EnforceWindowPage::TipHeroCardWindow, Make<TipHeroAndCardWindow>);
  AddHeroWidgets(client);

  OnFetched<GameMessage_GCFetchHeroInventoryRet>(client, ServerDataType::HeroData,
                                                 [](auto& reply) { Mirror().heroData->InitDataFromServer(reply); });
  OnFetched<GameMessage_GCFectchHeroCollectionRET>(client, ServerDataType::HeroCollection, [](auto& reply) {
    Mirror().heroData->InitCollectDataFromServer(reply.heroGroupId);
  });
  OnFetched<GameMessage_GCGetFashionListRET>(client, ServerDataType::HeroSkinData, [](auto& reply) {
    if (Mirror().fetchChain->Awaits(ServerDataType::HeroSkinData)) Mirror().serverHeroSkinData->Clear();
    Mirror().serverHeroSkinData->InitHeroSkinDataFromServer(reply);
  });
  AddHeroHandlers(client);

  AddHeroNotices(client);

  ExportHero(client);
}

}  // namespace vextor
