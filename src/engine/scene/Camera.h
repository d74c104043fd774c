// Looks along z at the flat things of the scene, in perspective.
#pragma once

#include <optional>

#include "engine/draw/Transform.h"

namespace vextor {

/// Streaks the picture away from a point, which stays sharp.
struct FocusBlur {
  bool enabled = false;
  Vec2 center{0.5f, 0.5f};  ///< as shares of the screen, from its top left
  float size = 0;           ///< the length of the streaks; 1 is strong
  float eyes = 0;           ///< the higher, the smaller the sharp middle

  bool operator==(const FocusBlur&) const = default;
};

struct Camera {
  /// Pictures are prepared so that a screen of this height shows each of their units as one pixel.
  static constexpr float designHeight = 720;

  /// How many units it sees from the bottom of the screen to its top, at the depth `z`.
  float ViewHeight(float z) const { return 2 * (z - position.z) * std::tan(fieldOfView / 2 * radiansPerDegree); }

  /// From the plane at depth `z` to the pixels of a screen; nothing for a plane that is not in front of it.
  std::optional<Transform> View(float z, Vec2 screen) const {
    if (!active || z <= position.z) return std::nullopt;
    const float pixelsPerUnit = screen.y / ViewHeight(z);
    return Transform::Of(screen / 2, {pixelsPerUnit, -pixelsPerUnit}) * Transform::Of({-position.x, -position.y});
  }

  bool active = true;  ///< off: it sees nothing
  Vec3 position{0, 0, -800};
  float fieldOfView = 26;  ///< degrees from the bottom of the screen to its top
  FocusBlur focusBlur;
  bool movieBlur = false;  ///< all of the picture is soft
};

}  // namespace vextor
