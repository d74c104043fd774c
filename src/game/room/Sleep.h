// A phone that sleeps hears nothing, so that time is no silence of a room server's.
#pragma once

#include <algorithm>

#include "engine/time/Loop.h"

namespace vextor {

/// How long the phone has slept since the last frame.
inline double SecondsSlept() {
  constexpr double longestFrame = 1;
  return std::max(Time::Delta(TimeBase::Real) - longestFrame, 0.0);
}

}  // namespace vextor
