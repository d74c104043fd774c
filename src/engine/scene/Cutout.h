// One flat shape or picture: what figures, particles and sprites are made of.
#pragma once

#include "engine/draw/Paint.h"
#include "engine/draw/Picture.h"

namespace vextor {

class Canvas;

/// As files describe it; exactly one of the five outlines is given.
struct CutoutPlan {
  std::optional<Rect> box, ellipse;
  std::vector<Vec2> polygon;
  std::vector<Vec2> line;  ///< drawn in the paint's border
  std::string picture;     ///< fills `box` if that is given too; else it lies around the origin in its natural size
  Paint paint;
  std::optional<Rect> part;  ///< of a picture that is an atlas
};

class Cutout {
 public:
  /// Fails without an outline, and when the picture is missing.
  static Result<Cutout> From(CutoutPlan plan);

  void Draw(const Canvas& canvas) const;
  Rect Bounds() const { return bounds_; }

 private:
  Cutout() = default;

  CutoutPlan plan_;
  SharedPicture picture_;
  Rect bounds_;
};

/// Shows in `frame` that the asset at `path` is missing.
void DrawStandIn(const Canvas& canvas, Rect frame, std::string_view path, float radius);

}  // namespace vextor
