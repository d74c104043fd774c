#include "framework/windows/UIManager.h"
#include "game/city/CityArgs.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using enum FightEndParam;

class BetweenCityAndBattle : public GameTest {
 protected:
  BetweenCityAndBattle() {
    world.client.Mode(ModType::Battle_Story, Make<IMod>);
    world.client.windows.paramJump = [this](std::string_view jump, History) { jumps += jump; };
    EnterCity();
  }

  static void SwitchTo(ModType mode, EventArgs args = {}) {
    PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = mode, .args = std::move(args)});
    Reach(mode);
  }

  static double BarAfter(LoadingWindowArgs progress) {
    InvokeEvent(MessageDefine::ChangeLoadingState, progress);
    Advance(0.4);
    return Find("LoadingWindow", "progress").Value();
  }

  std::string jumps;
};

TEST_F(BetweenCityAndBattle, TheWayBackDecidesThePage) {
  struct Case {
    const char* name;
    EventArgs way;
    WindowPage page;
    const char* jumps = "";
  };
  const Case cases[] = {
      {"plainly back", {}, WindowPage::MainMapWindow},
      {"back, then a jump", StoryFightEndArgs{.end = PARAMJUMP, .paramJumpStr = "shop"}, WindowPage::MainMapWindow,
       "shop"},
      {"elsewhere", StoryFightEndArgs{ENTER_OTHERSYS, WindowPage::ShopWindow}, WindowPage::ShopWindow},
      {"again", FightEndToSystemArgs{AGAIN, WindowPage::AwakeWindow}, WindowPage::AwakeWindow},
      {"to no window", FightEndToSystemArgs{AGAIN, WindowPage::Null}, WindowPage::MainCityWindow},
      {"to nowhere", FightEndToSystemArgs{WIN}, WindowPage::MainCityWindow},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.name);
    Windows().GoToPage(WindowPage::MainMapWindow);
    Windows().BackupPage();
    SwitchTo(ModType::Battle_Story);
    SwitchTo(ModType::MainCity, c.way);
    Advance(0.1);
    EXPECT_FALSE(Find("LoadingWindow", "progress"));
    ASSERT_NE(Windows().GetCurPageWindow(), nullptr);
    EXPECT_EQ(Windows().GetCurPageWindow()->SelfPage(), c.page);
    EXPECT_EQ(std::exchange(jumps, ""), c.jumps);
  }
}

TEST_F(BetweenCityAndBattle, ANamedPopupOpensOverTheCity) {
  SwitchTo(ModType::Battle_Story);
  SwitchTo(ModType::MainCity, FightEndToSystemArgs{.end = AGAIN, .enforceWindowPage = EnforceWindowPage::MailWindow});
  Advance(0.1);
  EXPECT_EQ(Windows().GetTopWindowName(), "MailWindow");
  EXPECT_EQ(Windows().GetCurPageWindow()->SelfPage(), WindowPage::MainCityWindow);
}

TEST_F(BetweenCityAndBattle, APlayerStillInThePrologueGoesOnWithIt) {
  Mirror<ServerPlayerData>().playerData.checkpoint = 1;
  SwitchTo(ModType::Battle_Story);
  SwitchTo(ModType::MainCity);
  EXPECT_EQ(Windows().GetCurPageWindow()->SelfPage(), WindowPage::StoryDialogWindow);
}

TEST_F(BetweenCityAndBattle, TheBarFollowsTheLoadingAndThenWaitsForTheOthers) {
  SwitchTo(ModType::Battle_Story);
  EXPECT_NEAR(BarAfter(LoadingWindowArgs::At(LoadingBattleStateEnum::LoadAvatar)), 80, 10);
  EXPECT_NEAR(BarAfter(LoadingWindowArgs::At(ServerDataType::GuildData)), 92, 2);
  EXPECT_FALSE(Find("LoadingWindow", "teamLoading").Shown());
  EXPECT_EQ(BarAfter({.loadingState = LoadingBattleStateEnum::LoadEnd, .othersLoading = true}), 100);
  EXPECT_TRUE(Find("LoadingWindow", "teamLoading").Shown());
}

}  // namespace
}  // namespace vextor
