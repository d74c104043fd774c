#include <cstdlib>

#include "framework/time/TimeDataTool.h"
#include "tests/support/FrameworkTest.h"

namespace vextor {
namespace {

using namespace std::chrono_literals;
using Clock = TimeDataTool;

class GameClock : public FrameworkTest {
 protected:
  GameClock() {
    std::string rows;
    for (const char* key :
         {"MAIL_REMAIN_DAY", "MAIL_REMAIN_HOUR", "MAIL_REMAIN_MIN", "GIFTPACK_SECOND", "PVC_N_MINUTE", "PVC_N_HOUR",
          "PVC_N_DAY", "FRIEND_OFFLINE_DAY", "REFRESH_TIME_DAY", "MISSION_COUNTDOWN_HOUR"}) {
      rows += Format(R"json({{"id": "{0}", "DescriptionText": "{0}({{0}})"}},)json", key);
    }
    Ship("GameData/Subdir_CN/DescriptionData.json", R"({"clientDescriptionList": [)" + rows + "]}");
    Start();
  }

  static DateTime At(std::string_view text) { return Clock::TransfromStr(text); }
  static void ItIs(std::string_view text) { Clock::SetServerTime(Clock::GetLongTime(At(text))); }
};

TEST_F(GameClock, RunsOnFromTheServersTimestampInRealTime) {
  Loop::Instance().timeScale = 2;
  Clock::SetServerTime(1'700'000'000);
  Advance(1.5);
  EXPECT_EQ(Clock::GetRealServerTime(), 1'700'000'001'500);
  EXPECT_EQ(Clock::GetTimeYMDHM(Clock::GetCurrentTimeAsLong()), "2023/11/15\t\n06:13");
}

TEST_F(GameClock, ShowsTheServersWallClockWhereverTheDeviceIs) {
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0", 1);
  tzset();
  ItIs("2026-07-01 20:00");
  EXPECT_EQ(Clock::GetHourTime(), 20);
  EXPECT_EQ(Clock::GetOrignialCurrentTime(), At("14:00"));
  unsetenv("TZ");
  tzset();
}

TEST_F(GameClock, TheGameDayTurnsAtFive) {
  ItIs("2026-01-04 04:59:58");
  EXPECT_EQ(Clock::GetDayOfWeek(Clock::GetCurrentTime()), 7);
  EXPECT_EQ(Clock::GetRefreshTime(), At("2026-01-04 04:59:59"));
  ItIs("2026-01-04 05:00:00");
  EXPECT_EQ(Clock::GetThisDayEndTime(), At("2026-01-05 05:00"));
}

TEST_F(GameClock, KnowsWhatIsOpen) {
  struct Case {
    const char* now;
    OpeningTimes times;
    bool open;
    TimeSpan left;
  };
  const Case cases[] = {
      {"2026-01-06 12:00", {}, true},
      {"2026-01-06 12:00", {{1, 2, 3}, "", "", 3}, true, 36h},
      {"2026-01-08 12:00", {{1, 2, 3}, "", "", 3}, false},
      {"2026-01-10 13:00", {{}, "12:00", "14:00"}, false},
      {"2026-01-10 13:00", {{6, 7}, "12:00", "14:00"}, true, 1h},
      {"2026-01-10 14:00:00", {{6, 7}, "12:00", "14:00"}, true},
      {"2026-01-10 14:00:01", {{6, 7}, "12:00", "14:00"}, false},
      {"2026-01-10 13:00", {{6}, "12:00", "soon"}, false},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(&c - cases);
    ItIs(c.now);
    EXPECT_EQ(Clock::CanOpenTarget(c.times).open, c.open);
    EXPECT_EQ(Clock::CanOpenTarget(c.times).dealTime, c.left);
  }
}

TEST_F(GameClock, TellsDurations) {
  ItIs("2026-04-02 10:00");
  const DateTime now = Clock::GetCurrentTime();
  const int64_t seconds = Clock::GetCurrentTimeAsLong();
  const std::pair<std::string, const char*> cases[] = {
      {Clock::RemainTimeShow(now + 59s), "MAIL_REMAIN_LESSMIN"},
      {Clock::RemainTime(now + 1h + 45s, true), "MAIL_REMAIN_HOUR(1)GIFTPACK_SECOND(45)"},
      {Clock::RemainTime(now + 24h + 45s, true), "MAIL_REMAIN_DAY(1)"},
      {Clock::RemainTimeSpine(now + 53h + 30min + 7s), "2|5|30|7"},
      {Clock::GetRemainTimeShow(now + 26h), "MISSION_COUNTDOWN_HOUR(2)"},
      {Clock::GetRemainTimeShow(now - 1s), ""},
      {Clock::GetRemainTimeShow("09:00:30"), "23:00:30"},
      {Clock::GetRemainTimeHMS(seconds + 360'125), "100:02:05"},
      {Clock::GetRemainTimeDay(now + 20h), "MAIL_REMAIN_DAY(0)"},
      {Clock::GetRemainTimeDay(seconds - 9 * Clock::OneDaySeconds), "-1"},
      {Clock::GetOfflineDesc(seconds - 5400), "PVC_N_HOUR(1)"},
      {Clock::GetOfflineDesc(seconds - 77 * 3600), "FRIEND_OFFLINE_DAY(3)"},
      {Clock::GetOfflineDesc(INT64_MIN), "FRIEND_OFFLINE_LIMIT"},
      {Clock::GetTimeStr(60), "PVC_JUST"},
      {Clock::GetTimeStr(3600), "PVC_N_MINUTE(60)"},
      {Clock::GetTimeStr(604'800), "PVC_N_DAY(7)"},
      {Clock::GetTimeSpanShow(-25h - 1500ms), "-1.01:00:01"},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(text, expected);
}

TEST_F(GameClock, CountsDownToTheEndOfTheTowersMonth) {
  for (const auto& [now, expected] : {std::pair{"2026-04-01 03:20", "01:39"},
                                      {"2026-04-02 10:00", "REFRESH_TIME_DAY(29)"},
                                      {"2026-04-30 20:30", "08:30"}}) {
    ItIs(now);
    EXPECT_EQ(Clock::GetTowerRestTimeShow(), expected);
  }
}

}  // namespace
}  // namespace vextor
