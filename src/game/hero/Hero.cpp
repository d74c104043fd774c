// What heroes add to the client.
#include "framework/Client.h"
#include "game/account/FetchChain.h"
#include "game/common/ParamJump.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroExports.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroHandlers.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroNotices.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/hero/ui/HeroEquiReplaceWindow.h"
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
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

void OnGetFashionListRET(const GameMessage_GCGetFashionListRET& reply) {
  if (FetchChain::Instance().Awaits(ServerDataType::HeroSkinData)) Mirror<ServerHeroSkinData>().Clear();
  Mirror<ServerHeroSkinData>().InitHeroSkinDataFromServer(reply);
  PostEvent(MessageDefine::Refresh_Hero_Fashion_List, reply);
}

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
  KeepInMirror<ServerHeroSkinData>(client);

  client.Popup(EnforceWindowPage::HeroEquiReplaceWindow, Make<HeroEquiReplaceWindow>);
  client.Component<CmptCombineItem>();
  client.Component<CmptSkinPanel>();
  client.Component<HeroAchivesRecordPage>();
  client.Component<HeroAchivesInfoPage>();
  client.Component<HeroStrategyWindow>();
  AddCollectionWindows(client);
  AddDevelopWindows(client);

  OnFetched<GameMessage_GCGetFashionListRET>(client, ServerDataType::HeroSkinData, Require<ServerHeroSkinData>,
                                             OnGetFashionListRET);
  AddHeroHandlers(client);

  using enum WindowPage;
  using Tab = HeroDevelopWindowArgs;
  AddJumps(client, {{"Hero", {}, ToPage(HeroDevelopWindow), LockOf(HeroDevelopWindow)},
                    {"Hero", "Develop", ToPage(HeroDevelopWindow, Tab{Tab::develop})},
                    {"Hero", "Detail", ToPage(HeroDevelopWindow, Tab{Tab::detail})},
                    {"Hero", "Equip", ToPage(HeroDevelopWindow, Tab{Tab::equip})}});

  AddHeroNotices(client);

  ExportHero(client);
}

}  // namespace vextor
