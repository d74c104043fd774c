// A still shape or picture for a scene object or a holder.
#pragma once

#include "engine/draw/Canvas.h"
#include "engine/draw/Drawable.h"
#include "engine/scene/Cutout.h"

namespace vextor {

class Sprite : public Drawable {
 public:
  explicit Sprite(Cutout shape) : shape_(std::move(shape)) {}

  void SetTint(Color tint) {
    tint_ = tint;
    changed.Emit();
  }

  Color Tint() const { return tint_; }

  /// It leans to the right by `shear.x` for each unit of height, and rises by `shear.y` for each unit of width.
  void SetShear(Vec2 shear) {
    shear_ = {{1, -shear.y}, {-shear.x, 1}};
    changed.Emit();
  }

  void SetBlend(BlendKind blend) {
    blend_ = blend;
    changed.Emit();
  }

  void Draw(const Canvas& canvas) const override {
    shape_.Draw(Canvas(canvas).Apply(shear_).Tint(tint_).Blend(blend_));
  }
  Rect Bounds() const override { return shear_(shape_.Bounds()); }

 private:
  Cutout shape_;
  Color tint_;
  Transform shear_;
  BlendKind blend_ = BlendKind::Normal;
};

}  // namespace vextor
