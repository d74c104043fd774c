// The curved way along which rewards fly.
#pragma once

#include <span>
#include <vector>

#include "engine/Geometry.h"

namespace vextor {

class ZBezier {
 public:
  /// Samples the Bézier curve of the control points in `steps` equal steps. Both must be at least one.
  ZBezier(std::span<const Vec2> points, int steps);

  /// The point at that share of the way.
  Vec2 GetPos(float share) const;

  /// The point at that share of the straight way from `from` to `to`, moved sideways by `height`.
  static Vec2 GetWavePoint(Vec2 from, Vec2 to, float share, float height);

 private:
  std::vector<Vec2> route_;
};

}  // namespace vextor
