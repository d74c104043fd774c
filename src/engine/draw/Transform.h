// Affine maps of the plane.
#pragma once

#include <numbers>

#include "engine/Geometry.h"

namespace vextor {

inline constexpr float radiansPerDegree = std::numbers::pi_v<float> / 180;

/// Where the two axes and the origin of a local space lie in the space around it.
struct Transform {
  Vec2 xAxis{1, 0}, yAxis{0, 1}, origin;

  /// Scales, then turns clockwise on the screen, then moves.
  static Transform Of(Vec2 position, Vec2 scale = {1, 1}, float degrees = 0) {
    if (degrees == 0) return {{scale.x, 0}, {0, scale.y}, position};
    const float cos = std::cos(degrees * radiansPerDegree), sin = std::sin(degrees * radiansPerDegree);
    return {Vec2{cos, sin} * scale.x, Vec2{-sin, cos} * scale.y, position};
  }

  constexpr Vec2 Direction(Vec2 v) const { return xAxis * v.x + yAxis * v.y; }
  constexpr Vec2 operator()(Vec2 point) const { return Direction(point) + origin; }

  /// The smallest upright rectangle around the mapped one.
  Rect operator()(Rect rect) const {
    const Vec2 size{std::abs(xAxis.x * rect.width) + std::abs(yAxis.x * rect.height),
                    std::abs(xAxis.y * rect.width) + std::abs(yAxis.y * rect.height)};
    const Vec2 corner = (*this)(rect.Center()) - size / 2;
    return {corner.x, corner.y, size.x, size.y};
  }

  /// `inner` first, then `outer`.
  friend constexpr Transform operator*(const Transform& outer, const Transform& inner) {
    return {outer.Direction(inner.xAxis), outer.Direction(inner.yAxis), outer(inner.origin)};
  }

  /// By how much it stretches each axis.
  Vec2 Scale() const { return {xAxis.Length(), yAxis.Length()}; }

  constexpr float Determinant() const { return xAxis.x * yAxis.y - xAxis.y * yAxis.x; }

  /// A map that flattens the plane has no inverse; its answer maps everything to the origin.
  constexpr Transform Inverse() const {
    const float factor = Determinant() == 0 ? 0 : 1 / Determinant();
    Transform inverse{Vec2{yAxis.y, -xAxis.y} * factor, Vec2{-yAxis.x, xAxis.x} * factor};
    inverse.origin = inverse.Direction(origin) * -1.f;
    return inverse;
  }

  /// Neither turned nor sheared.
  constexpr bool Upright() const { return xAxis.y == 0 && yAxis.x == 0; }
  bool operator==(const Transform&) const = default;
};

}  // namespace vextor
