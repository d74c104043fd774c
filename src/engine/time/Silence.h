// How long somebody on the network has been silent. A phone that sleeps, or shows another app, hears nobody, so that
// time does not count.
#pragma once

#include "engine/time/Routine.h"

namespace vextor {

/// What the last frame adds to a silence: of a sleep no more than a moment.
inline double SecondsListened() { return Time::Delta(TimeBase::Real); }

/// Runs `action` after so many seconds of silence, unless its lifetime stops it.
inline Routine AfterSilence(double seconds, Action action) {
  for (double silence = 0; silence < seconds; silence += SecondsListened()) co_await NextFrame();
  action();
}

}  // namespace vextor
