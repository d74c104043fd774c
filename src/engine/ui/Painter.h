// Tells the display which of its pixels the changed elements touch, and paints the elements there.
#pragma once

#include "engine/time/Lifetime.h"

namespace vextor {

class Canvas;

class Painter {
 public:
  Painter();

  void Blur(float size);

 private:
  void Prepare();
  void PaintStage(const Canvas& canvas) const;

  float blur_ = 0;
  Lifetime life_;
};

}  // namespace vextor
