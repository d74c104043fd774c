// Reads a stretched or turned part of a bitmap row by row, smoothly interpolated. The inner loop of every figure.
#pragma once

#include <array>

#include "engine/draw/Brush.h"

namespace vextor {

class Sampler {
 public:
  enum class Edges { Hard, Smooth };

  /// `toPart` leads from the screen's pixels to the bitmap's. Rows are `width` long, and all start at `left`.
  Sampler(const Bitmap& bitmap, Rect part, const Transform& toPart, float left, int width, Edges edges);

  /// Valid until the next call, and only within `columns`: the rest of the row is empty.
  struct Samples {
    const Pixel* pixels;
    Columns columns;
  };
  Samples Row(float y) { return toPart_.Upright() ? Samples{UprightRow(y), {0, width_}} : TurnedRow(y); }

 private:
  /// Where the positions along one axis fall in the bitmap.
  struct Axis;

  struct Line {
    int y = -1;
    std::vector<Pixel> pixels;
  };

  Axis Across() const;
  Axis Down() const;
  Samples TurnedRow(float y);
  const Pixel* UprightRow(float y);
  const Pixel* Stretched(int y);

  const Bitmap widened_;  // of a bitmap that is too thin to have neighbours
  const Bitmap& bitmap_;
  const Rect part_;
  const Transform toPart_;
  const Vec2 stretch_;
  const float left_;
  const int width_;
  const Edges edges_;
  std::vector<Pixel> row_;  // a whole number of packs long, like all below

  // Upright rows all read the same columns, so each line of the bitmap is stretched only once.
  std::vector<uint32_t> columns_, shares_, covers_;
  std::array<Line, 2> lines_;
};

}  // namespace vextor
