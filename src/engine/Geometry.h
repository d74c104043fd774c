// Points, rectangles and colours. On the screen x grows to the right and y downwards.
#pragma once

#include <algorithm>
#include <cmath>
#include <span>

namespace vextor {

struct Vec2 {
  float x = 0, y = 0;

  friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
  friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
  // Works component by component, so (2, 3) * (4, 5) is (8, 15); it is not a dot product.
  friend constexpr Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
  friend constexpr Vec2 operator*(Vec2 a, float factor) { return {a.x * factor, a.y * factor}; }
  friend constexpr Vec2 operator/(Vec2 a, float divisor) { return {a.x / divisor, a.y / divisor}; }
  bool operator==(const Vec2&) const = default;
  float Length() const { return std::hypot(x, y); }
};

struct Vec3 {
  float x = 0, y = 0, z = 0;

  friend constexpr Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
  friend constexpr Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
  friend constexpr Vec3 operator*(Vec3 a, float factor) { return {a.x * factor, a.y * factor, a.z * factor}; }
  bool operator==(const Vec3&) const = default;
};

struct Vec4 {
  float x = 0, y = 0, z = 0, w = 0;

  bool operator==(const Vec4&) const = default;
};

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;

  constexpr Vec2 Position() const { return {x, y}; }
  constexpr Vec2 Size() const { return {width, height}; }
  constexpr Vec2 Center() const { return {x + width / 2, y + height / 2}; }
  constexpr float Right() const { return x + width; }
  constexpr float Bottom() const { return y + height; }
  constexpr bool Empty() const { return width <= 0 || height <= 0; }
  // The left and top edges belong to the rectangle, the right and bottom ones do not. Of two
  // rectangles side by side, only one therefore holds a point on their common edge.
  constexpr bool Contains(Vec2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Bottom(); }
  constexpr Rect Moved(Vec2 by) const { return {x + by.x, y + by.y, width, height}; }
  // The rim is added on both sides, hence twice to the size. A negative rim shrinks: a width of 10
  // with a rim of -6 becomes -2, which Empty() reports.
  constexpr Rect Grown(float rim) const { return {x - rim, y - rim, width + 2 * rim, height + 2 * rim}; }
  bool operator==(const Rect&) const = default;

  /// What both cover; empty when they do not meet.
  constexpr Rect Intersection(Rect other) const {
    const float left = std::max(x, other.x), top = std::max(y, other.y);
    // Without an overlap the size comes out negative: spans 0 to 10 and 20 to 30 give left 20 and
    // width -10. Empty() has to test for <= 0 because of this.
    return {left, top, std::min(Right(), other.Right()) - left, std::min(Bottom(), other.Bottom()) - top};
  }

  /// The smallest rectangle that holds both.
  constexpr Rect Union(Rect other) const {
    // An empty rectangle must not count, or its position would stretch the result.
    if (Empty() || other.Empty()) return Empty() ? other : *this;
    const float left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(Right(), other.Right()) - left, std::max(Bottom(), other.Bottom()) - top};
  }
};

/// The smallest rectangle that holds all the points.
constexpr Rect Around(std::span<const Vec2> points) {
  // Starts from the first point rather than from zero, which would draw the origin into the
  // result. Without points the result is a rectangle of zeros.
  Vec2 least = points.empty() ? Vec2{} : points.front(), most = least;
  for (const Vec2 point : points) {
    least = {std::min(least.x, point.x), std::min(least.y, point.y)};
    most = {std::max(most.x, point.x), std::max(most.y, point.y)};
  }
  // The outermost points lie on the right and bottom edges, so Contains() denies them; a single
  // point gives an Empty() rectangle.
  return {least.x, least.y, most.x - least.x, most.y - least.y};
}

/// Channels run from 0 to 1; the default is opaque white, which leaves what it tints unchanged.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  /// Color::Rgb(0xFF8800)
  static constexpr Color Rgb(unsigned rgb, float alpha = 1) {
    // 0xFF8800 gives r = 255 / 255, g = 136 / 255 and b = 0. Bits above the lowest 24 are masked
    // away.
    return {(rgb >> 16 & 0xFF) / 255.f, (rgb >> 8 & 0xFF) / 255.f, (rgb & 0xFF) / 255.f, alpha};
  }
  friend constexpr Color operator*(Color p, Color q) { return {p.r * q.r, p.g * q.g, p.b * q.b, p.a * q.a}; }
  bool operator==(const Color&) const = default;
};

/// `from` at t = 0 and `to` at t = 1.
template <class T>
constexpr T Lerp(T from, T to, float t) {
  // The end is returned as it is because rounding could miss it: in floats, from 1e8 to 1 the sum
  // would give 0. A t outside 0 to 1 extrapolates.
  return t == 1 ? to : static_cast<T>(from + (to - from) * t);
}
// Color has no + or -, so the template above cannot take it as a whole; each channel goes through
// it instead.
constexpr Color Lerp(Color from, Color to, float t) {
  return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

}  // namespace vextor
