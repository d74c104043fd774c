// What heroes add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/account/FetchChain.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroExports.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroHandlers.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroNotices.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/hero/ui/HeroWidgets.h"
#include "game/hero/ui/TipHeroAndCardWindow.h"
#include "game/hero/ui/archive/ArchiveTabs.h"
#include "game/hero/ui/archive/GroupPhotoWindows.h"
#include "game/hero/ui/archive/HeroAchiveRecordWindow.h"
#include "game/hero/ui/archive/HeroAchivesWindow.h"
#include "game/hero/ui/archive/HeroCommentWindow.h"
#include "game/hero/ui/archive/HeroStrategyWindow.h"
#include "game/hero/ui/awake/AwakeShowWindows.h"
#include "game/hero/ui/awake/SynthesisWindow.h"
#include "game/hero/ui/combine/CmptCombineItem.h"
#include "game/hero/ui/combine/HeroCombineWindow.h"
#include "game/hero/ui/combine/HeroComposeWindow.h"
#include "game/hero/ui/combine/MaterialChooseWindow.h"
#include "game/hero/ui/develop/DevelopWindows.h"
#include "game/hero/ui/skin/CmptSkinPanel.h"
#include "game/hero/ui/skin/HeroFashionWindow.h"
#include "game/hero/ui/skin/SkinGetWindow.h"

namespace vextor {
namespace {

void AddCollectionWindows(Client& client) {
  client.Page(WindowPage::HeroCombineWindow, Make<HeroCombineWindow>);
  client.Page(WindowPage::HeroComposeWindow, Make<HeroComposeWindow>);
  client.Page(WindowPage::HeroAchivesWindow, Make<HeroAchivesWindow>);
  client.Page(WindowPage::HeroAchiveRecordWindow, Make<HeroAchiveRecordWindow>);
  client.Page(WindowPage::HeroAchiecsPhotoWindow, Make<HeroAchiecsPhotoWindow>);

  client.Popup(EnforceWindowPage::MaterialChooseWindow, Make<MaterialChooseWindow>);
  client.Popup(EnforceWindowPage::HeroAchiecsRankPhotoWindow, Make<HeroAchiecsRankPhotoWindow>);
  client.Popup(EnforceWindowPage::HeroCommentWindow, Make<HeroCommentWindow>);
  client.Popup(EnforceWindowPage::SynthesisWindow, Make<SynthesisWindow>);
  client.Popup(EnforceWindowPage::AwakePromptShowWindow, Make<AwakePromptShowWindow>);
  client.Popup(EnforceWindowPage::AwakeShowWindow, Make<AwakeShowWindow>);
  client.Popup(EnforceWindowPage::AwakeFashionShowWindow, Make<AwakeFashionShowWindow>);
  client.Popup(EnforceWindowPage::HeroFashionWindow, Make<HeroFashionWindow>);
  client.Popup(EnforceWindowPage::SkinGetWindow, Make<SkinGetWindow>);
}

}  // namespace

void AddHero(Client& client) {
  client.Table<HeroDataSet>();
  client.Table<HeroAwakeDataSet>();
  client.Table<HeroCombineDataSet>();
  client.Table<HeroFashionDataSet>();
  client.Table<HeroAchivesDataSet>();
  client.Table<StrategyDataSet>();

  client.Messages(HeroMessages());
  KeepInMirror<ServerHeroData>(client);
  KeepInMirror<ServerHeroSkinData>(client);

  client.Popup(EnforceWindowPage::TipHeroCardWindow, Make<TipHeroAndCardWindow>);
  client.Component<CmptCombineItem>();
  client.Component<CmptSkinPanel>();
  client.Component<HeroAchivesRecordPage>();
  client.Component<HeroAchivesInfoPage>();
  client.Component<HeroStrategyWindow>();
  AddHeroWidgets(client);
  AddCollectionWindows(client);
  AddDevelopWindows(client);

  OnFetched<GameMessage_GCFetchHeroInventoryRet>(client, ServerDataType::HeroData, RequireHeroData, [](auto& reply) {
    Mirror<ServerHeroData>().InitDataFromServer(reply);
  });
  OnFetched<GameMessage_GCFectchHeroCollectionRET>(
      client, ServerDataType::HeroCollection, RequireCollectData,
      [](auto& reply) { Mirror<ServerHeroData>().InitCollectDataFromServer(reply.heroGroupId); });
  OnFetched<GameMessage_GCGetFashionListRET>(client, ServerDataType::HeroSkinData, Require<ServerHeroSkinData>,
                                             [](auto& reply) {
                                               if (FetchChain::Instance().Awaits(ServerDataType::HeroSkinData))
                                                 Mirror<ServerHeroSkinData>().Clear();
                                               Mirror<ServerHeroSkinData>().InitHeroSkinDataFromServer(reply);
                                               PostEvent(MessageDefine::Refresh_Hero_Fashion_List, reply);
                                             });
  AddHeroHandlers(client);

  AddHeroNotices(client);

  ExportHero(client);
}

}  // namespace vextor
