// The days by which the server counts what a player may do, buy or give once a day.
#pragma once

#include <array>

#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {

/// A server may be late in turning its day: after so long the client asks once more.
inline constexpr std::chrono::minutes dayMayBeLate{1};

/// Which day it was in the game a second ago, and which it was when a late server's day would have turned. Whoever
/// follows it (FollowClock.h) asks for the new day's state twice.
inline std::array<std::chrono::local_days, 2> GameDay() {
  constexpr std::chrono::seconds grace{1};
  const auto dayBefore = [now = TimeDataTool::GetCurrentTime()](std::chrono::seconds past) {
    const std::chrono::hours turn(ConstantDataTool::GetIntVal("system_refresh_time"));
    return std::chrono::floor<std::chrono::days>(now - past - turn);
  };
  return {dayBefore(grace), dayBefore(grace + dayMayBeLate)};
}

/// Until when that holds which the server counts by the day, if it has just told it.
inline DateTime NextNewDay() {
  const std::chrono::hours turn(ConstantDataTool::GetIntVal("system_refresh_time"));
  const auto [day, lateDay] = GameDay();
  return day + turn + (day == lateDay ? TimeSpan(std::chrono::days(1)) : dayMayBeLate);
}

}  // namespace vextor
