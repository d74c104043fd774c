// How an open window learns what the clock alone has changed: a day has turned, a sale has begun, an offer has run out.
#pragma once

#include "engine/time/Routine.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"

namespace vextor {

/// Calls `renew` whenever `value` answers something else than a second ago.
template <std::invocable Value>
Routine FollowClock(Value value, Action renew) {
  for (auto before = value();;) {
    co_await Seconds(1);
    auto now = value();
    if (now == before) continue;
    before = std::move(now);
    renew();
  }
}

/// Which day it is in the game. It turns a second late, so that the server's has turned too.
inline std::chrono::local_days GameDay() {
  constexpr std::chrono::seconds grace{1};
  const std::chrono::hours refresh(ConstantDataTool::GetIntVal("system_refresh_time"));
  return std::chrono::floor<std::chrono::days>(TimeDataTool::GetCurrentTime() - refresh - grace);
}

}  // namespace vextor
