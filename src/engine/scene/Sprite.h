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

  void Draw(const Canvas& canvas) const override { shape_.Draw(Canvas(canvas).Tint(tint_)); }
  Rect Bounds() const override { return shape_.Bounds(); }

 private:
  Cutout shape_;
  Color tint_;
};

}  // namespace vextor
