// What a holder in the UI or an object in the scene shows: a figure, an effect, a sprite.
#pragma once

#include "engine/Geometry.h"
#include "engine/Signal.h"

namespace vextor {

class Canvas;

/// It moves by itself, in game time, for as long as it exists. Its units are design pixels around its own origin.
class Drawable {
 public:
  virtual ~Drawable() = default;

  virtual void Draw(const Canvas& canvas) const = 0;

  /// All that Draw touches now.
  virtual Rect Bounds() const = 0;

  /// The same in pieces, for what has much empty room between its parts.
  virtual std::vector<Rect> Pieces() const { return {Bounds()}; }

  /// It looks different now, and may have other bounds.
  Signal<> changed;
};

}  // namespace vextor
