// The clips that drive the camera. What they set stays until another one changes it, or the round ends.
#pragma once

#include "game/battle/clips/Clips.h"

namespace vextor {

struct CameraControl {
  /// The fields of view at rest, on usual and on narrow screens.
  static constexpr int usualFov = 26, narrowFov = 34;

  void Start(const ClipContext& clip) const;

  bool focusTarget = false;
  bool focusSelf = false;
  bool resetFocusTarget = false;
  int cameraFOV = usualFov;  ///< reached at the clip's end; below 1 it stays
  bool immediate = false;    ///< the camera does not glide
  Vec3 cameraOffset;
};

}  // namespace vextor
