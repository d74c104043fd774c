// How a window learns what the clock alone has changed: a day has turned, a sale has begun, an offer has run out.
#pragma once

#include "engine/time/Routine.h"
#include "framework/network/Unprompted.h"
#include "framework/time/GameDay.h"

namespace vextor {

/// Calls `renew` whenever `value` answers otherwise than at the start, or than at the last call. So it is to start
/// where the window draws or fetches that. As long as `inView` says no, it waits; then it catches up.
template <std::invocable Value>
Routine FollowClock(Value value, Action renew, std::function<bool()> inView = {}) {
  for (auto shown = value();;) {
    co_await Seconds(1);
    if (inView) co_await Until(inView);
    auto now = value();
    if (now == shown) continue;
    shown = std::move(now);
    const Unprompted byTheClock;
    renew();
  }
}

}  // namespace vextor
