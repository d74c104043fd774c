// Figures that are painted over everything, for as long as their object lives.
#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/time/Lifetime.h"

namespace vextor {

class TextOverlay {
 public:
  TextOverlay();
  ~TextOverlay() { Set("", {}); }

  /// `at` is in pixels.
  void Set(const std::string& text, Vec2 at);

 private:
  std::string text_;
  TextLayout layout_;
  Vec2 at_;
  Subscription painting_;
};

/// The frame rate, at the middle of the upper edge.
class Fps {
 public:
  Fps() { life_.Run(Follow()); }

 private:
  Routine Follow();

  TextOverlay overlay_;
  Lifetime life_;
};

/// The use of memory, in the upper left corner; read once a second.
class MemoryDebug {
 public:
  MemoryDebug() { life_.Run(Follow()); }

 private:
  Routine Follow();

  TextOverlay overlay_;
  Lifetime life_;
};

}  // namespace vextor
