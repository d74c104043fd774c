#include "framework/time/TimeDataTool.h"
#include "game/city/MarqueeArgs.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class Marquee : public MirrorTest {
 protected:
  static void Announce(MarqueeArgs notice) { InvokeEvent(MessageDefine::ShowNewMarquee, std::move(notice)); }
  static bool BarIsUp() { return Windows().IsEnforceWindowOpen(EnforceWindowPage::MarqueeWindow); }

  /// In long frames, which spares the test most of its time.
  static void Pass(double seconds) {
    for (; seconds > 0; seconds -= 0.25) Loop::Instance().Step(0.25);
  }

  std::string shown;
  std::vector<double> starts, ends;
  const Subscription starting = RegisterEvent(MessageDefine::PlayMarquee, [this](const MarqueeArgs& notice) {
    shown += notice.content.front();
    starts.push_back(Time::Now(TimeBase::Real));
  });
  const Subscription ending =
      RegisterEvent(MessageDefine::PlayMarqueeEnd, [this] { ends.push_back(Time::Now(TimeBase::Real)); });
};

TEST_F(Marquee, NoticesComeByPriorityThenArrivalWithAPauseBetween) {
  Loop::Instance().timeScale = 4;
  for (const MarqueeArgs& notice : {MarqueeArgs{"a"}, {"b"}, {"c", 0}, {""}, {"d", 1, 10, 0}, {"e"}}) Announce(notice);
  Pass(60);
  ASSERT_EQ(shown, "acbe");
  EXPECT_NEAR(ends[0] - starts[0], (584.0 + 12) / 120, 0.3);
  EXPECT_NEAR(starts[1] - ends[0], 5.5, 0.8);
  EXPECT_FALSE(BarIsUp());
}

TEST_F(Marquee, ARepeatedNoticeIsSpreadOverItsMinutes) {
  Announce({.content = "a", .minutes = 1, .repeatCount = 3});
  Pass(90);
  ASSERT_EQ(shown, "aaa");
  EXPECT_NEAR(starts[2] - starts[0], 40, 2);
}

TEST_F(Marquee, ANoticeThatComesWhileTheBarFadesIsShownWhole) {
  Announce({"a"});
  ASSERT_TRUE(AdvanceUntil([&] { return !ends.empty(); }));
  Advance(0.15);
  Announce({std::string(200, 'b')});
  Pass(15);
  ASSERT_TRUE(BarIsUp());
  EXPECT_EQ(Find("MarqueeWindow", "MarqueeLabel").Alpha(), 1);
}

TEST_F(Marquee, TheQueueMovesOnWhenTheBarIsSweptAway) {
  for (const char* content : {"a", "b"}) Announce({content});
  Pass(1);
  Windows().ClearAllUI();
  Pass(8);
  EXPECT_EQ(shown, "ab");
  EXPECT_TRUE(BarIsUp());
}

TEST_F(Marquee, AClockSetBackDuringThePauseHoldsNothingUp) {
  for (const char* content : {"a", "b"}) Announce({content});
  while (ends.empty()) Pass(1);
  TimeDataTool::SetServerTime(TimeDataTool::GetCurrentTimeAsLong() - 3600);
  Pass(8);
  EXPECT_EQ(shown, "ab");
}

TEST_F(Marquee, NeitherTheBackKeyNorClosingTheNewestPopupMeansTheBar) {
  for (const auto close : {+[] { Windows().OnClickMachineBack(); }, +[] { Windows().CloseEnforceWindow(); }}) {
    Windows().ClearAllUI();
    Windows().OpenEnforceWindow(EnforceWindowPage::HelpWindow);
    Announce({"a"});
    close();
    EXPECT_TRUE(BarIsUp());
    EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::HelpWindow));
  }
}

}  // namespace
}  // namespace vextor
