#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "framework/windows/WindowEvents.h"
#include "tests/framework/windows/WindowsTest.h"

namespace vextor {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

using enum WindowPage;
constexpr auto mail = EnforceWindowPage::MailWindow, help = EnforceWindowPage::HelpWindow,
               opaque = EnforceWindowPage::TeamSelectionWindow;

using Pages = WindowsTest;
using Popups = WindowsTest;
using BackKey = WindowsTest;

TEST_F(Pages, GoForwardComeBackAndAreReused) {
  Enter(MainCityWindow);
  Happened();
  const Page* shop = &Enter(ShopWindow);
  EXPECT_THAT(Happened(), ElementsAre("ShopWindow OnInit", "ShopWindow OnShown", "ShopWindow InitData",
                                      "MainCityWindow OnHide", "ShopWindow AfterInitEnd"));
  EXPECT_EQ(&Enter(ShopWindow), shop);
  EXPECT_THAT(Happened(), ElementsAre("ShopWindow InitData"));

  EXPECT_TRUE(Windows().OpenBackWindowPage());
  EXPECT_THAT(Happened(), ElementsAre("ShopWindow OnHide", "MainCityWindow OnShown", "MainCityWindow Refresh"));

  Enter(ShopWindow);
  EXPECT_THAT(Happened(), ElementsAre("ShopWindow InitData", "MainCityWindow OnHide", "ShopWindow OnShown",
                                      "ShopWindow AfterInitEnd"));
}

TEST_F(Pages, TheWayBackEndsInTheCity) {
  Enter(ShopWindow);
  EXPECT_TRUE(Windows().CheckBackWindowPage());
  EXPECT_FALSE(Windows().OpenBackWindowPage());
  EXPECT_THAT(Showing(), ElementsAre("MainCityWindow"));

  for (const WindowPage page : {StoryMainWindow, StoryDialogWindow, ShopWindow}) Enter(page);
  EXPECT_TRUE(Windows().OpenBackWindowPage(2));
  EXPECT_THAT(Showing(), ElementsAre("StoryMainWindow"));

  Windows().GoToPage(ArenaWindow, {}, History::Restart);
  EXPECT_FALSE(Windows().CheckBackWindowPage());
  EXPECT_THAT(Showing(), ElementsAre("ArenaWindow"));
}

TEST_F(Pages, ANumberThatIsNoWindowChangesNothing) {
  Enter(MainCityWindow);
  Enter(ShopWindow);
  EXPECT_EQ(Windows().GoToPage(GuildWindow), nullptr);
  EXPECT_EQ(Windows().GoToPage(static_cast<WindowPage>(999), {}, History::Restart), nullptr);
  EXPECT_EQ(Windows().OpenEnforceWindow(EnforceWindowPage::GuildPlayerInfoWindow), nullptr);
  EXPECT_THAT(Showing(), ElementsAre("ShopWindow"));
  EXPECT_TRUE(Windows().OpenBackWindowPage());
}

TEST_F(Pages, ThePoolKeepsThreeAndOnASmallDeviceOne) {
  for (const WindowPage page : {ShopWindow, ArenaWindow, MatchWindow, AwakeWindow}) Windows().OpenWindow(page);
  EXPECT_THAT(Happened(), Not(Contains("ShopWindow DisposeData")));
  Windows().OpenWindow(HunterWindow);
  EXPECT_THAT(journal, Contains("ShopWindow DisposeData"));
  EXPECT_THAT(Happened(), Not(Contains("ArenaWindow DisposeData")));

  Device::Instance().lowMemory.Emit();
  EXPECT_THAT(Happened(), ElementsAre("ArenaWindow DisposeData", "MatchWindow DisposeData", "AwakeWindow DisposeData"));

  engine.reset();
  engine.emplace(client, settings).lowMemory = true;
  engine->InitOther();
  Happened();
  for (const WindowPage page : {ShopWindow, ArenaWindow, MatchWindow}) Windows().OpenWindow(page);
  EXPECT_THAT(Happened(), Contains("ShopWindow DisposeData"));
}

TEST_F(Pages, OneIsSetAsideAcrossABattle) {
  for (const bool throughTheTeamPage : {false, true}) {
    Enter(MainCityWindow);
    const Page* story = &Enter(StoryMainWindow);
    if (throughTheTeamPage) Enter(NormalPVETeamWindow);
    Open(help);

    Windows().BackupPage();
    Windows().backuEenforceWindows = mail;
    Windows().ClearAllUI();
    Advance(1);
    EXPECT_THAT(Showing(), IsEmpty());
    EXPECT_THAT(Happened(), Contains("MainCityWindow DisposeData"));

    EXPECT_TRUE(Windows().RecoverBackupPage(FightEndParam::NEXT));
    EXPECT_EQ(Windows().GetCurPageWindow(), story);
    EXPECT_THAT(Happened(), ElementsAre("StoryMainWindow OnShown", "StoryMainWindow RecoverBackup 3",
                                        "MailWindow OnInit", "MailWindow OnShown", "MailWindow SetData"));
    EXPECT_FALSE(Windows().RecoverBackupPage(FightEndParam::WIN));
    Windows().ClearAllUI();
  }
}

TEST_F(Pages, OneThatIsLeftForABattleIsSeenUntilTheNextShows) {
  Display& display = Display::Instance();
  Enter(ShopWindow);
  const Bitmap before = display.Screen();
  Windows().BackupPage();
  Windows().ClearAllUI();
  Open(help);
  EXPECT_FALSE(display.Screen() == before);
  Windows().CloseAllEnforceWindow();
  EXPECT_TRUE(display.Screen() == before) << "beneath whatever floats over it";
  Advance(1.1);
  EXPECT_FALSE(display.Screen() == before) << "a wheel tells those who have to wait";

  Windows().RecoverBackupPage(FightEndParam::LOSE);
  EXPECT_TRUE(display.Screen() == before) << "without the picture";
}

TEST_F(Popups, StackCloseAndAreReused) {
  const Popup* first = &Open(mail);
  Open(help);
  Open(mail);
  Happened();
  EXPECT_EQ(Windows().OpenSingleEnforceWindow(mail), first);
  EXPECT_THAT(Happened(), ElementsAre("MailWindow SetData"));
  EXPECT_THAT(Showing(), ElementsAre("MailWindow", "HelpWindow", "MailWindow"));

  Windows().CloseEnforceWindow(mail);
  EXPECT_THAT(Showing(), ElementsAre("HelpWindow"));
  Happened();
  EXPECT_EQ(&Open(mail), first);
  EXPECT_THAT(Happened(), ElementsAre("MailWindow OnShown", "MailWindow SetData"));

  Open(mail);
  Open(mail);
  Windows().CloseAllEnforceWindow();  // the fourth pushes the oldest out of the pool
  EXPECT_THAT(journal, Contains("HelpWindow DisposeData"));
  EXPECT_THAT(journal, Not(Contains("MailWindow DisposeData")));
}

TEST_F(Popups, ThirtyOfANumberAreOpenAtMostAndTheOldestEndsFirst) {
  int ended = 0;
  for (int i = 0; i < 32; ++i) Open(help).WhenClosed([&ended, i] { EXPECT_EQ(ended++, i); });
  Open(mail);
  EXPECT_EQ(ended, 2);
  EXPECT_EQ(Showing().size(), 31u);
}

TEST_F(Popups, AnOpaqueOneHidesWhatIsBelowAndBringsItBackInOrder) {
  Enter(ShopWindow);
  Open(mail);
  Open(help);
  Popup& lower = Open(opaque);
  Popup& upper = Open(opaque);
  EXPECT_THAT(Showing(), ElementsAre("TeamSelectionWindow"));
  upper.Close();
  EXPECT_TRUE(lower.IsShowing());
  EXPECT_THAT(Showing(), ElementsAre("TeamSelectionWindow"));

  Open(EnforceWindowPage::ChatWindow);
  Happened();
  lower.Close();
  EXPECT_THAT(Showing(), ElementsAre("ShopWindow", "MailWindow", "HelpWindow", "ChatWindow"));
  EXPECT_THAT(journal, Contains("ShopWindow Refresh"));
}

TEST_F(Popups, NothingComesOutWhileAnotherOpaqueOneLiesAbove) {
  Enter(ShopWindow);
  Popup& lower = Open(opaque);
  Popup& upper = Open(opaque);
  lower.Close();
  EXPECT_THAT(Showing(), ElementsAre("TeamSelectionWindow"));
  upper.Dispose();
  EXPECT_THAT(Showing(), ElementsAre("ShopWindow"));
}

TEST_F(Popups, TheTutorialsHearOfWindowsOnlyAfterTheLogin) {
  Lifetime listening;
  Lines heard;
  listening.Keep(RegisterEvent(MessageDefine::GuideOpenWindow,
                               [&](const GuideOpenWindowArgs& page) { heard.emplace_back(NameOf(page.window)); }));
  listening.Keep(RegisterEvent(MessageDefine::GuideOpenEnforceWindow, [&](const GuideOpenEnforceWindowArgs& popup) {
    heard.emplace_back(NameOf(popup.window));
  }));
  listening.Keep(RegisterEvent(MessageDefine::SoftGuideBackWindow, [&] { heard.emplace_back("back"); }));

  Enter(LoginWindow);
  Open(help);
  loggedIn = true;
  Enter(ShopWindow);
  Open(mail).Close();
  Windows().CloseEnforceWindow(help);
  Frame();
  EXPECT_THAT(heard, ElementsAre("ShopWindow", "MailWindow", "back"));
}

TEST_F(BackKey, GoesBackOneStepAtATime) {
  Enter(MainCityWindow).isProtectWindow = true;
  Enter(ShopWindow);
  Popup& popup = Open(mail);
  popup.ui["closeDetail"].Click([&] { popup.RemoveBackwardCallEventStack(); });
  popup.AddBackwardCallEventStackByBtn(popup.ui["closeDetail"]);
  popup.AddBackwardCallEventStackByBtn(popup.ui["closeDetail"]);  // counts once
  bool tipShowing = true;
  client.windows.backKeyPanels.push_back([&] { return std::exchange(tipShowing, false); });

  for (const Lines& expected : {Lines{"ShopWindow", "MailWindow"},  // the tip
                                Lines{"ShopWindow", "MailWindow"},  // the detail
                                Lines{"ShopWindow"}, Lines{"MainCityWindow"}, Lines{"MainCityWindow", "WarningWindow"},
                                Lines{"MainCityWindow"}}) {
    Windows().OnClickMachineBack();
    EXPECT_EQ(Showing(), expected);
  }
}

TEST_F(BackKey, ClosesNothingThatMustStay) {
  Enter(MonopolyWindow).isNonResponseWindow = true;
  Windows().OnClickMachineBack();
  EXPECT_THAT(Showing(), ElementsAre("MonopolyWindow"));

  Open(mail);
  client.windows.inHardTutorial = [] { return true; };
  Windows().OnClickMachineBack();
  Windows().OnAndroidBack();  // not under a dialog
  EXPECT_THAT(Showing(), ElementsAre("MonopolyWindow", "MailWindow", "WarningWindow"));

  Windows().CloseEnforceWindow();
  Windows().OnAndroidBack();
  EXPECT_THAT(Showing(), ElementsAre("MainCityWindow"));
}

}  // namespace
}  // namespace vextor
