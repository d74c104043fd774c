// The one place where pixels are written: blends rows into a canvas's bitmap, in the canvas's manner.
#pragma once

#include "engine/draw/Canvas.h"

namespace vextor {

/// How much of a pixel a shape covers, from 0 to fullCoverage.
using Coverage = int32_t;
inline constexpr Coverage fullCoverage = 256;

inline float Saturate(float value) { return std::min(std::max(0.f, value), 1.f); }
inline Coverage ToCoverage(float share) { return static_cast<Coverage>(Saturate(share) * fullCoverage + 0.5f); }

Pixel ToPixel(Color color);

/// A stretch of a row, counted from the brush's left.
struct Columns {
  int from = 0, to = 0;
};

class Brush {
 public:
  /// Works on the pixels that `area` touches and the canvas's clip admits.
  Brush(const Canvas& canvas, Rect area);

  /// These take a value for each pixel of the row, from `left` on. It saves time to say where the coverage is `even`.
  void Fill(int y, Color color, const Coverage* coverage, Columns even = {});
  void Copy(int y, const Pixel* source, const Coverage* coverage = nullptr) { Copy(y, source, {0, width}, coverage); }
  void Copy(int y, const Pixel* source, Columns only, const Coverage* coverage = nullptr);

  /// The middle of the row's first pixel.
  Vec2 Start(int y) const { return {left + 0.5f, y + 0.5f}; }

  int left = 0, width = 0, top = 0, bottom = 0;

 private:
  const Coverage* WithinSector(int y, const Coverage* coverage);
  template <class Source>
  void Blend(int y, Columns columns, Source source);

  const Canvas& canvas_;
  Color tint_;
  Pixel wash_;
  Color inkColor_ = transparent;  // of the last Fill
  Pixel ink_ = 0;
  std::vector<Coverage> sectorRow_;
};

}  // namespace vextor
