// The clips that move fighters.
#pragma once

#include "game/battle/clips/Clips.h"

namespace vextor {

/// Puts the fighter and its target face to face in the middle and hides the others, or undoes that.
struct MoveToCenter {
  void Start(const ClipContext& clip) const;

  bool moveBack = false;
  float interval = 0;  ///< between the two
};

}  // namespace vextor
