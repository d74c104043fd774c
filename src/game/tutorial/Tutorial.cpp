// What tutorials add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/network/NetworkSystem.h"
#include "game/city/CityEvents.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/tutorial/GuideManager.h"
#include "game/tutorial/GuideWindowArgs.h"
#include "game/tutorial/SoftGuideManager.h"
#include "game/tutorial/TutorialExports.h"
#include "game/tutorial/TutorialMessages.h"
#include "game/tutorial/battle/BattleGuideManager.h"
#include "game/tutorial/ui/GuideDialogWindow.h"
#include "game/tutorial/ui/GuidePopups.h"

namespace vextor {
namespace {

void GuideInCity() {
  GuideManager& guides = GuideManager::Instance();
  guides.DoGoMainCity();
  guides.CheckGuide(GuideConditionEnum::OPEN_WINDOW, static_cast<int>(WindowPage::MainCityWindow));
  if (!IsGuideState()) SoftGuideManager::Instance().DoMainCity();
}

struct CityGuide {
  Subscription entering = RegisterEvent(OnCityEntered, GuideInCity);
};

}  // namespace

void AddTutorial(Client& client) {
  client.Table<GuideDataSet>();

  client.Messages(TutorialMessages());
  client.On<GameMessage_GCNewbieRET>([](auto& reply) {
    std::vector<int> finished = reply.newbiecomplete;
    for (const auto& told : NetworkSystem::Instance().UnderWay<GameMessage_CGNewbie>()) finished.push_back(told.id);
    Mirror<ServerPlayerData>().UpdateNewBie(finished);
  });

  client.Manager<GuideManager>(Phase::InitOther);
  client.Manager<SoftGuideManager>(Phase::InitOther);
  client.Manager<BattleGuideManager>(Phase::PostInitOther);
  client.Manager<CityGuide>(Phase::PostInitOther);
  client.Name(OnGuideOver, "OnGuideOver");
  client.Name(OnPointersDismissed, "OnPointersDismissed");
  client.windows.inHardTutorial = IsGuideState;

  client.exports->Records<GuideDialogWindowArgs, GuidePointerArgs, EntranceUnlockWindowArgs>();
  client.Popup(EnforceWindowPage::GuideDialogWindow, Make<GuideDialogWindow>);
  client.Popup(EnforceWindowPage::SoftGuideDialogWindow, Make<GuideDialogWindow>);
  client.Popup(EnforceWindowPage::EntranceUnlockWindow, Make<EntranceUnlockWindow>);
  client.Popup(EnforceWindowPage::GuideBubbleWindow, Make<GuideBubbleWindow>);
  client.Popup(EnforceWindowPage::BattleGuideBubbleWindow, Make<BattleGuideBubbleWindow>);
  client.Popup(EnforceWindowPage::ForceGuildMainCitySysWIndow, Make<ForceTouchWindow>);
  client.Popup(EnforceWindowPage::ForceGuildBattleFinishWIndow, Make<ForceGoWindow>);
  client.Popup(EnforceWindowPage::SoftGuideWindow, Make<SoftGuideWindow>);
  client.Popup(EnforceWindowPage::FailGuideWindow, Make<FailGuideWindow>);

  ExportTutorial(client);
}

}  // namespace vextor
