// What other subjects may know of the tutorials.
#pragma once

#include "engine/Single.h"
#include "framework/event/MessageDefine.h"

namespace vextor {

inline constexpr MessageDefine OnGuideOver{1111};  ///< no guide runs any more

/// The manager of the tutorial that leads the player by the hand is one.
struct GuideState : Single<GuideState> {
  GuideState() = default;
  virtual ~GuideState() = default;

  /// Whether the guide of that id is the one that is running.
  virtual bool isCur(int /*guideId*/) const { return false; }
  /// Lets a guide that waits for a window go on with its next content.
  virtual void DoContent() {}

  bool isGuideState = false;  ///< a lesson is running, and nothing may interrupt it
};

inline bool IsGuideState() { return GuideState::Find() && GuideState::Instance().isGuideState; }
inline bool IsCurGuide(int guideId) { return GuideState::Find() && GuideState::Instance().isCur(guideId); }

}  // namespace vextor
