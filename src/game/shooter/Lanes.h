// The shooter's three lanes, from the bottom up, in the units of the scene.
#pragma once

#include "engine/Geometry.h"

namespace vextor {

struct Lanes {
  static constexpr int count = 3, middle = 1;
  static constexpr float distanceOfLayer = 200;

  static bool Is_4_3_Screen(Vec2 screen) { return screen.x / screen.y < 1.34f; }

  /// The hero and the launchers stand closer together on a squarish screen.
  static Lanes For(Vec2 screen) { return Is_4_3_Screen(screen) ? Lanes{300, 1250} : Lanes{200, 1400}; }

  Vec3 MainAvatarPos(int lane) const { return {heroX, 130 + distanceOfLayer * lane, 0}; }
  Vec3 EnemyLaunchPos(int lane) const { return {launchX, 114 + distanceOfLayer * lane, 0}; }

  /// What the camera must show.
  Rect InView() const {
    constexpr float behindHero = 100, height = 720;
    return {heroX - behindHero, 0, launchX - heroX + behindHero, height};
  }

  float heroX, launchX;
};

}  // namespace vextor
