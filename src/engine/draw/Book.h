// An open book whose leaves curl over when they are turned. Its origin is the middle of its spine.
#pragma once

#include <array>

#include "engine/draw/Bitmap.h"
#include "engine/draw/Drawable.h"
#include "engine/time/Tween.h"

namespace vextor {

class Book : public Drawable {
 public:
  enum class Side { Left = -1, Right = 1 };

  ~Book() override { gliding_.Kill(); }

  /// Lifts the lower corner of that side's leaf.
  void StartDrag(Side side);
  /// The lifted corner follows, as far as the spine lets it. Only while the book is interactable.
  void DragTo(Vec2 point);
  /// The leaf falls to the side that its corner is over.
  void ReleasePage();
  /// Turns a leaf by itself.
  void AutoFlip(Side side);
  /// Whether a leaf is moving by itself.
  bool Flipping() const { return gliding_.Running(); }

  void Draw(const Canvas& canvas) const override;
  Rect Bounds() const override { return {-size.x / 2, -size.y / 2, size.x, size.y}; }

  Vec2 size;  ///< of both pages together
  std::array<Bitmap, 8> pages;
  int currentPage = 4;  ///< the right one
  bool interactable = false;

  Signal<> flipped, flipCancelled;

 private:
  float Sign() const { return static_cast<float>(*lifted_); }
  Vec2 RestingCorner() const { return {Sign() * size.x / 2, size.y / 2}; }
  void MoveCorner(Vec2 point);
  void Glide(bool over, float seconds);
  void DrawPage(const Canvas& canvas, int page) const;

  std::optional<Side> lifted_;
  Vec2 corner_;
  Tween gliding_;
};

}  // namespace vextor
