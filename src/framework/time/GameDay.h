// The days by which the server counts what a player may do, buy or give once a day.
#pragma once

#include <array>

#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {

/// A server may be late in turning its day: after so long the client asks once more.
inline constexpr std::chrono::minutes dayMayBeLate{1};

/// Which day it is in the game, or was so long ago. It turns a second late, so that the server's has turned too.
inline std::chrono::local_days GameDay(std::chrono::seconds ago = {}) {
  constexpr std::chrono::seconds grace{1};
  const std::chrono::hours turn(ConstantDataTool::GetIntVal("system_refresh_time"));
  return std::chrono::floor<std::chrono::days>(TimeDataTool::GetCurrentTime() - ago - grace - turn);
}

/// Changes with the day, and again when a late server's has turned. Whoever follows it (FollowClock.h) asks for the new
/// day's state twice.
inline std::array<std::chrono::local_days, 2> ServersDay() { return {GameDay(), GameDay(dayMayBeLate)}; }

/// Until when that holds which the server counts by the day, if it has just told it.
inline DateTime NextNewDay() {
  const std::chrono::hours turn(ConstantDataTool::GetIntVal("system_refresh_time"));
  const auto [day, lateDay] = ServersDay();
  return day + turn + (day == lateDay ? TimeSpan(std::chrono::days(1)) : dayMayBeLate);
}

}  // namespace vextor
