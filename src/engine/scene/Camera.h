// Looks along z at the flat things of the scene, in perspective.
#pragma once

#include <optional>

#include "engine/draw/Transform.h"

namespace vextor {

struct Camera {
  /// From the plane at depth `z` to the pixels of a screen; nothing for a plane that is not in front of it.
  std::optional<Transform> View(float z, Vec2 screen) const {
    if (!active || z <= position.z) return std::nullopt;
    const float pixelsPerUnit = screen.y / (2 * (z - position.z) * std::tan(fieldOfView / 2 * radiansPerDegree));
    return Transform::Of(screen / 2, {pixelsPerUnit, -pixelsPerUnit}) * Transform::Of({-position.x, -position.y});
  }

  bool active = true;  ///< off: it sees nothing
  Vec3 position{0, 0, -800};
  float fieldOfView = 26;  ///< degrees from the bottom of the screen to its top
};

}  // namespace vextor
