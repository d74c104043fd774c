/*
 * Samples a Bézier curve once into a list of points, then answers positions by interpolating
 * between neighbouring samples.
 */
#include "game/common/ZBezier.h"

#include <cassert>

namespace vextor {

ZBezier::ZBezier(std::span<const Vec2> points, int steps) {
  assert(!points.empty() && steps > 0);
  for (int step = 0; step <= steps; ++step) {
    const float t = static_cast<float>(step) / static_cast<float>(steps);
    std::vector<Vec2> between(points.begin(), points.end());
    // De Casteljau's scheme: each round blends neighbours and drops the last point, until one is
    // left.
    for (; between.size() > 1; between.pop_back()) {
      for (size_t i = 0; i + 1 < between.size(); ++i) between[i] = Lerp(between[i], between[i + 1], t);
    }
    route_.push_back(between.front());
  }
}

Vec2 ZBezier::GetPos(float share) const {
  // Staying below 1 keeps before + 1 inside the list: with 10 steps, share 1 gives 9.99, between
  // points 9 and 10.
  const float place = std::clamp(share, 0.f, 0.999f) * static_cast<float>(route_.size() - 1);
  const auto before = static_cast<size_t>(place);
  return Lerp(route_[before], route_[before + 1], place - static_cast<float>(before));
}

Vec2 ZBezier::GetWavePoint(Vec2 from, Vec2 to, float share, float height) {
  const Vec2 way = to - from;
  // Equal ends have no direction, and their length of zero would be divided by below.
  if (way == Vec2{}) return from;
  return from + way * share + Vec2{way.y, -way.x} * (height / way.Length());
}

}  // namespace vextor
