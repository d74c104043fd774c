// What other subjects may know of the tutorials.
#pragma once

#include "engine/Single.h"

namespace vextor {

/// The manager of the tutorial that leads the player by the hand is one.
struct GuideState : Single<GuideState> {
  GuideState() = default;

  bool isGuideState = false;  ///< a lesson is running, and nothing may interrupt it
};

inline bool IsGuideState() { return GuideState::Find() && GuideState::Instance().isGuideState; }

}  // namespace vextor
