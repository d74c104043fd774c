#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LoadedTable.h"
#include "framework/windows/WindowEvents.h"
#include "game/account/LoginManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/Shortage.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "tests/support/EmptyStageTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Dialogs : public EmptyStageTest {
 protected:
  Dialogs() {
    listening.Keep(RegisterEvent(MessageDefine::WarningConfirm, Note("WarningConfirm")));
    listening.Keep(RegisterEvent(MessageDefine::WarningCancel, Note("WarningCancel")));
  }

  Action Note(std::string what) {
    return [this, what] { journal.push_back(what); };
  }
  std::vector<std::string> Happened() {
    Frame();
    return std::exchange(journal, {});
  }
  static size_t Showing() { return Stage::Instance().Windows().size(); }

  static constexpr int gold = 15'000'000;
  std::vector<std::string> journal;
  Lifetime listening;
};

TEST_F(Dialogs, EachButtonGivesItsAnswer) {
  const std::map<std::string, std::vector<std::string>> answers{
      {"OKButton2", {"yes", "WarningConfirm"}}, {"CancelButton", {"no", "WarningCancel"}}, {"btnClose", {}}};
  for (const auto& [button, expected] : answers) {
    Windows().ShowWarning("Sure?", Note("yes"), Note("no"));
    EXPECT_FALSE(Tap("WarningWindow", "OKButton1"));
    EXPECT_TRUE(Tap("WarningWindow", button));
    EXPECT_EQ(Happened(), expected);
    EXPECT_EQ(Showing(), 0);
  }
}

TEST_F(Dialogs, AnAnswerMayRaiseTheNextQuestion) {
  for (const char* button : {"OKButton2", "CancelButton"}) {
    const Action next = [this, text = std::string(40, 'x')] { Windows().ShowComfirmWarning(text, Note(text)); };
    Windows().ShowWarning("First?", next, next);
    ASSERT_TRUE(Tap("WarningWindow", button));
    Happened();
    ASSERT_TRUE(Tap("WarningWindow", "OKButton1"));
    EXPECT_THAT(Happened(), ElementsAre(std::string(40, 'x'), "WarningConfirm"));
  }
}

TEST_F(Dialogs, ANoticeTakesOverTheOpenDialog) {
  Windows().ShowWarning("Old", Note("old"));
  Windows().ShowComfirmWarning("New", Note("new"));
  EXPECT_EQ(Showing(), 1);
  EXPECT_EQ(Find("WarningWindow", "Des").Text(), "New");
  ASSERT_TRUE(Tap("WarningWindow", "OKButton1"));
  EXPECT_THAT(Happened(), ElementsAre("new", "WarningConfirm"));
}

TEST_F(Dialogs, TheCheckBoxCanBeDemandedAndIsRemembered) {
  LoginManager::SetState(LoginState::LoginAllSuccess);
  const WarningWindowArg terms{
      .text = "Terms", .confirmCall = Note("agreed"), .haveTipFlag = true, .notSelectCall = Note("tick it")};
  Windows().ShowWarning(terms);
  ASSERT_TRUE(Tap("WarningWindow", "OKButton1"));
  EXPECT_THAT(Happened(), ElementsAre("tick it"));

  ASSERT_TRUE(Tap("WarningWindow", "selectButton"));
  ASSERT_TRUE(Tap("WarningWindow", "OKButton1"));
  EXPECT_THAT(Happened(), ElementsAre("agreed", "WarningConfirm"));
  EXPECT_TRUE(Mirror<UserClientData>().GetTipsFlag("Terms"));

  Windows().ShowWarning(terms);
  EXPECT_FALSE(Find("WarningWindow", "selectButton").Selected());
}

TEST_F(Dialogs, NothingIsBoughtWithWhatThePlayerLacks) {
  const struct {
    int id;
    std::string num;
    bool isSell, goesAhead;
  } cases[] = {{gold, "0", false, true},
               {gold, "5", false, false},
               {gold, "many", false, false},
               {gold, "5", true, true},
               {-1, "5", false, true}};
  for (const auto& [id, num, isSell, goesAhead] : cases) {
    Windows().ShowPropsWarningWithIcon({.confirmCall = Note("buy"), .id = id, .num = num, .isSell = isSell});
    ASSERT_TRUE(Tap("PropsConfirmationWindow", "OKButton2"));
    EXPECT_EQ(Happened().front(), goesAhead ? "buy" : "WarningConfirm") << id << " x " << num;
    EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PropsConfirmationWindow));
    Windows().CloseAllEnforceWindow();
  }
}

TEST_F(Dialogs, AShortageLeadsWhereTheItemsRowSays) {
  Mirror<ServerPlayerData>().playerData.buytimeslist = BuyTimeInfoList{};
  const std::map<std::string, std::vector<std::string>> shownFor{
      {R"("id": 1)", {"PopWarningWindow"}},
      {R"("id": 15000000)", {"QuickPurchaseWindow"}},
      {R"("id": 15000000, "buyEntrance": 1)", {"QuickPurchaseWindow", "PopWarningWindow"}},
      {R"("id": 15000000, "buyEntrance": 1, "tipsonly": 1)", {"PopWarningWindow"}},
      {R"("id": 15000000, "buyEntrance": 1, "entranceConfirm": 1)", {"WarningWindow"}}};
  for (const auto& [row, expected] : shownFor) {
    const LoadedTable<MaterialDataSet> items{R"({"currencylist": [{"id": 15000000}], "materialBuyList": [{)" + row +
                                             "}]}"};
    EXPECT_FALSE(CheckMaterialIsFull(gold, 1));
    std::vector<std::string> shown;
    for (const Window* window : Stage::Instance().Windows()) shown.push_back(window->Name());
    EXPECT_EQ(shown, expected) << row;
    Windows().CloseAllEnforceWindow();
  }
}

TEST_F(Dialogs, ItemsOfAnyKindShowTheirPictureAndOnlyBoxesTheirCount) {
  constexpr int charm = 20'000'001, heroCard = 40'002'001;
  const auto icon = [](int place) {
    const Node row = Find("WarningWindow", "item")[place];
    return row.Icon() + " " + (row["num"].Shown() ? row["num"].Text() : "");
  };
  Windows().ShowComfirmWarningWithIcon("Boxes", {}, {{gold, 50}, {heroCard, 2}});
  EXPECT_EQ(icon(0), "ui://PublicUI/Gold 50");
  EXPECT_EQ(icon(1), "ui://HeroIcon/Crane 2");

  Windows().ShowComfirmWarningWithIcon("Items come first", {charm}, {{gold, 50}});
  EXPECT_EQ(Find("WarningWindow", "item").Count(), 1);
  EXPECT_EQ(icon(0), "ui://MaterialIcon/PaperCharm ");
}

TEST_F(Dialogs, AToastReplacesTheOneBeforeLetsTouchesThroughAndLeaves) {
  Windows().ShowPopWarning("one");
  Advance(1.7);  // it is fading
  Windows().ShowPopWarning("two");
  Advance(1);
  EXPECT_EQ(Showing(), 1);
  EXPECT_EQ(Find("PopWarningWindow", "WarningText").Text(), "two");
  const Node toast = Find("PopWarningWindow", "WarningText").Opaque(true);
  EXPECT_NE(Stage::Instance().HitTest(toast.Bounds().Center()), toast);
  Advance(1);
  EXPECT_EQ(Showing(), 0);
}

TEST_F(Dialogs, AToastLeavesTheBackKeyToTheDialogBeneath) {
  Windows().ShowComfirmWarning("beneath");
  Windows().ShowPopWarning("above");
  Windows().OnClickMachineBack();
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::WarningWindow));
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PopWarningWindow));
}

TEST_F(Dialogs, ACostWithoutAChoiceCanBeConfirmed) {
  Windows().ShowPropsWarningWithIcon({.confirmCall = Note("yes"), .id = -1, .prosStyle = WarningStyle::Confirm});
  EXPECT_FALSE(Tap("PropsConfirmationWindow", "CancelButton"));
  EXPECT_TRUE(Tap("PropsConfirmationWindow", "OKButton2"));
  EXPECT_THAT(Happened(), ElementsAre("yes", "WarningConfirm"));
}

TEST_F(Dialogs, TheWaitingScreenBlocksAtOnceSpinsLaterAndGivesUp) {
  std::vector<TurningStyle> overTime;
  listening.Keep(RegisterEvent(MessageDefine::TurningWaitOverTime,
                               [&](const TurningWaitWindowArg& wait) { overTime.push_back(wait.style); }));
  const auto wait = [](TurningStyle style) {
    Windows().OpenSingleEnforceWindow(EnforceWindowPage::TurningWaitWindow, TurningWaitWindowArg{style});
  };
  const auto spins = [] { return Find("TurningWaitWindow", "spinner").Shown(); };
  const float timeOut = ConstantDataTool::GetFloatVal("login_timeout");

  Windows().ShowComfirmWarning("Beneath");
  wait(TurningStyle::SendTurning);
  EXPECT_FALSE(Tap("WarningWindow", "OKButton1"));
  EXPECT_FALSE(spins());
  Advance(1);
  EXPECT_TRUE(spins());

  wait(TurningStyle::SendTurning);  // another request starts the clock over
  Advance(timeOut - 0.1);
  EXPECT_THAT(overTime, IsEmpty());
  Advance(0.2);
  EXPECT_THAT(overTime, ElementsAre(TurningStyle::SendTurning));
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::TurningWaitWindow));

  wait(TurningStyle::ReconnectTurning);
  EXPECT_TRUE(spins());
}

TEST_F(Dialogs, OneThatIsWaitedForReportsItsEndOnceAndTheBackKeyPicksNoAnswer) {
  const auto ask = [this] {
    Windows().ShowWarning({.style = WarningStyle::ConfirmCancel,
                           .confirmCall = Note("yes"),
                           .cancelCall = Note("no"),
                           .closeCall = Note("closed")});
  };
  ask();
  Windows().OnClickMachineBack();
  Windows().OnClickMachineBack();
  EXPECT_THAT(Happened(), ElementsAre("closed"));
  ask();
  ASSERT_TRUE(Tap("WarningWindow", "OKButton2"));
  EXPECT_THAT(Happened(), ElementsAre("yes", "WarningConfirm"));
  ask();
  Windows().CloseAllEnforceWindow();
  EXPECT_THAT(Happened(), ElementsAre("closed"));
  Windows().ShowWarning({});  // from the pool
  Windows().OnClickMachineBack();
  EXPECT_THAT(Happened(), IsEmpty());
}

}  // namespace
}  // namespace vextor
