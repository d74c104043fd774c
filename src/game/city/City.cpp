// What the main city adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/script/NamedWindow.h"
#include "framework/script/RecordNames.h"
#include "framework/tables/ScriptNames.h"
#include "game/city/CityArgs.h"
#include "game/city/CityBuildings.h"
#include "game/city/CityEvents.h"
#include "game/city/CityMessages.h"
#include "game/city/CityTables.h"
#include "game/city/MarqueeArgs.h"
#include "game/city/MarqueeManager.h"
#include "game/city/ModMainCity.h"
#include "game/city/ui/MainCityWindow.h"
#include "game/city/ui/MainMapWindow.h"
#include "game/city/ui/MarqueeWindow.h"

namespace vextor {
namespace {

/// A script names where the way leads: by a jump text, or by a page or a popup (a float) with its level. A test battle
/// leaves a record for the page in place of the level.
std::shared_ptr<FightEndToSystemArgs> MakeWayToSystem(FightEndParam end, const LuaValue& target, const LuaValue& last) {
  FightEndToSystemArgs way{.end = end};
  if (target.TypeName() == "string") {
    way.paramJumpStr = target.ToString();
  } else if (IsPopup(target)) {
    way.enforceWindowPage = FromLua<EnforceWindowPage>(target);
  } else if (!target.IsNil()) {
    way.windowPage = FromLua<WindowPage>(target);
  }
  if (last.TypeName() == "number") {
    way.levelId = FromLua<int>(last);
  } else if (!last.IsNil()) {
    way.stagegMsg = FromLua<EventArgs>(last);
  }
  return std::make_shared<FightEndToSystemArgs>(std::move(way));
}

void AddOwnBuildings(Client& client) {
  using enum NoticeEnum;
  AddBuildings(
      client,
      {
          {"StoryButton", WindowPage::StoryMainWindow, 0, TBDotAllChapterBox, {}, CityBuilding::Lock::Never},
          {"GamePlayButton", WindowPage::MainMapWindow, 0, TBDotGamePlay},
          {"HeroButton", WindowPage::HeroDevelopWindow, 0, LDotHeroPiece, TBNewAllHeroEquip},
          {"PVPButton", WindowPage::PVPChooseWindow, 0, TBDotPVCAndPVP},
          {"PreRoomButton", EnforceWindowPage::PreRoomPlatformWindow, 1},
          {"FriendButton", WindowPage::SocialWindow, 1, LDotSocial},
          {"CompositeButton", WindowPage::HeroCombineWindow, 1},
          {"LuckyButton", WindowPage::GachaMainWindow, 1},  // its marks have two causes each
          {"MissionButton", WindowPage::MissionWindow, 2, TBDotAllMission},
          {"ShopButton", WindowPage::ShopWindow, 2, TBDotShop},
          {"MailButton", EnforceWindowPage::MailWindow, 2, LDotNewMail},
          {"GodBeastButton", WindowPage::SpiritAnimalMainWindow, 2, TBDotAllGodBeastUpgrade, LNewAllGodBeast},
          {"LeaderButton", WindowPage::LeaderDevelopWindow, 3, TBDotAllLeaderSkillChange},
          {"ActivityButton", WindowPage::ActivityWindow, 3, TBDotActivity, {}, CityBuilding::Lock::Never},
          {"CarnivalButton", WindowPage::Null, 3, TBDotCarnival, {}, CityBuilding::Lock::Never},  // a script window
      });
}

}  // namespace

void AddCity(Client& client) {
  client.exports->Records<GuideScrollMainCityArgs, GuideScrollMainMapArgs, ResumeInstanceArgs, StoryFightEndArgs,
                          FightEndToSystemArgs>();
  client.Export<StoryFightEndArgs>()
      .Factory([](FightEndParam end, std::optional<WindowPage> page) {
        return std::make_shared<StoryFightEndArgs>(
            StoryFightEndArgs{.end = end, .windowPage = page.value_or(WindowPage::Null)});
      })
      .Factory([](FightEndParam end, const std::string& jump) {
        return std::make_shared<StoryFightEndArgs>(StoryFightEndArgs{.end = end, .paramJumpStr = jump});
      })
      .Function("StoryFightEndToOtherPageArgs",
                [](StoryFightEndArgs& args, FightEndParam end, WindowPage page) {
                  args.end = end;
                  args.windowPage = page;
                })
      .Function("StoryFightEndToOtherEnforcePageArgs",
                [](StoryFightEndArgs& args, FightEndParam end, EnforceWindowPage popup) {
                  args.end = end;
                  args.enforceWindowPage = popup;
                });
  client.Export<FightEndToSystemArgs>().Factory(&MakeWayToSystem);
  client.Table<MainCityMoveDataSet>();

  client.Messages(CityMessages());

  client.Mode(ModType::MainCity, Make<ModMainCity>);
  client.Name(OnCityEntered, "OnCityEntered");
  client.Name(OnCityLeft, "OnCityLeft");
  client.Page(WindowPage::MainCityWindow, Make<MainCityWindow>);
  client.Page(WindowPage::MainMapWindow, Make<MainMapWindow>);
  AddOwnBuildings(client);

  client.Manager<MarqueeManager>(Phase::InitOther);
  client.Popup(EnforceWindowPage::MarqueeWindow, Make<MarqueeWindow>);
  client.Export<MarqueeArgs>().Property(  // scripts know the notice as a record within
      "data", [](const MarqueeArgs& args) { return args; },
      [](MarqueeArgs& args, const MarqueeArgs& notice) { args = notice; });
  NameRecord<MarqueeArgs>(client, "MarqueeData", {"content", "priority", "minutes", "repeatCount"});
  NameDictionaries(client, "MainCityMoveDataSet", {{"dictMoveData", "moveDatas"}});
  client.Export<MarqueeManager>().Members<&MarqueeManager::ShowNewMarquee, &MarqueeManager::HasMarqueeData>();
  client.Export<GameEngine>().Static("marqueeManager", MarqueeManager::Find);
  client.Export<MainCityWindow>().Base<SmartResWindow>().Members<&MainCityWindow::ShowWarning>().Function(
      "OnOpenWarning", [](MainCityWindow&) { MainCityWindow::OnOpenWarning(); });
}

}  // namespace vextor
