// Measures what has been drawn.
#pragma once

#include <gmock/gmock.h>

#include "engine/draw/Canvas.h"

namespace vextor {

inline constexpr Color red{1, 0, 0}, blue{0, 0, 1}, white{};

inline void PrintTo(const Rect& rect, std::ostream* out) {
  *out << Format("({0}, {1}, {2} x {3})", rect.x, rect.y, rect.width, rect.height);
}

/// In pixels, of which one that is half covered counts half.
inline float InkedArea(const Bitmap& bitmap) {
  float area = 0;
  for (int y = 0; y < bitmap.Height(); ++y) {
    for (const Pixel pixel : std::span(bitmap.Row(y), bitmap.Width())) area += (pixel >> 24) / 255.f;
  }
  return area;
}

inline Rect InkedBounds(const Bitmap& bitmap) {
  Rect bounds;
  for (int y = 0; y < bitmap.Height(); ++y) {
    for (int x = 0; x < bitmap.Width(); ++x) {
      if (bitmap.Row(y)[x] != 0) bounds = bounds.Union({static_cast<float>(x), static_cast<float>(y), 1, 1});
    }
  }
  return bounds;
}

/// The largest difference in any channel of any pixel, from 0 to 255.
inline int Difference(const Bitmap& a, const Bitmap& b) {
  const auto* first = reinterpret_cast<const uint8_t*>(a.Row(0));
  const auto* second = reinterpret_cast<const uint8_t*>(b.Row(0));
  int most = 0;
  for (int i = 0; i < 4 * a.Width() * a.Height(); ++i) most = std::max(most, std::abs(first[i] - second[i]));
  return most;
}

}  // namespace vextor
