// What the first bytes of a picture tell, read before it is decoded: a hundred of them can ask for gigabytes.
#pragma once

#include "engine/Geometry.h"
#include "engine/Result.h"

namespace vextor {

struct PictureHeader {
  enum class Kind { Png, Jpeg, Drawing };

  /// Pixels, in either direction; also for the frames of a movie.
  static constexpr int largestSide = 4096;

  /// Fails for anything that is no PNG, JPEG or SVG picture, and for one that is larger, or does not say how large.
  [[nodiscard]] static Result<PictureHeader> Read(std::string_view bytes);

  Kind kind;
  Vec2 size;
};

}  // namespace vextor
