#include "engine/draw/Book.h"

#include "engine/draw/Canvas.h"

namespace vextor {
namespace {

Vec2 WithinReach(Vec2 point, Vec2 anchor, float reach) {
  const float distance = (point - anchor).Length();
  return distance > reach ? anchor + (point - anchor) * (reach / distance) : point;
}

/// Draws only on the side of `fold`'s y axis to which its x axis points.
Canvas Beyond(Canvas canvas, const Transform& fold) {
  return canvas.Apply(fold).ClipFill({-1, -1, 2, 2}, 0.5f, FillDirection::Clockwise).Apply(fold.Inverse());
}

}  // namespace

void Book::StartDrag(Side side) {
  gliding_.Kill();
  lifted_ = side;
  MoveCorner(RestingCorner());
}

void Book::DragTo(Vec2 point) {
  if (lifted_ && interactable && !Flipping()) MoveCorner(point);
}

void Book::ReleasePage() {
  constexpr float fallSeconds = 0.2f;
  if (lifted_ && !Flipping()) Glide(corner_.x * Sign() < 0, fallSeconds);
}

void Book::AutoFlip(Side side) {
  constexpr float flipSeconds = 0.6f;
  StartDrag(side);
  Glide(true, flipSeconds);
}

void Book::MoveCorner(Vec2 point) {
  const Vec2 page{size.x / 2, size.y};
  corner_ = WithinReach(WithinReach(point, {0, size.y / 2}, page.x), {0, -size.y / 2}, page.Length());
  changed.Emit();
}

void Book::Glide(bool over, float seconds) {
  const Vec2 from = corner_, to = RestingCorner() * Vec2{over ? -1.f : 1.f, 1};
  const float lift = std::abs(to.x - from.x) / 8;
  const auto step = [=, this](float t) { MoveCorner(Lerp(from, to, t) - Vec2{0, lift * 4 * t * (1 - t)}); };
  gliding_ = Animate(0.f, 1.f, seconds, step, Ease::InOutSine);
  gliding_.RealTime().Then([this, over] {
    if (over) currentPage += 2 * static_cast<int>(*lifted_);
    lifted_.reset();
    changed.Emit();
    (over ? flipped : flipCancelled).Emit();
  });
}

void Book::DrawPage(const Canvas& canvas, int page) const {
  if (page < 0 || page >= std::ssize(pages)) return;
  const bool left = (currentPage - page) % 2 != 0;
  canvas.Draw(pages[page], {left ? -size.x / 2 : 0, -size.y / 2, size.x / 2, size.y});
}

void Book::Draw(const Canvas& whole) const {
  const Canvas canvas = Canvas(whole).Clip(Bounds());
  DrawPage(canvas, currentPage - 1);
  DrawPage(canvas, currentPage);
  const Vec2 pull = lifted_ ? RestingCorner() - corner_ : Vec2{};
  if (pull.Length() < 1) return;

  // The leaf is folded along the line halfway between its corner and where that rests.
  const Vec2 outwards = pull / pull.Length(), along{-outwards.y, outwards.x}, middle = corner_ + pull / 2;
  const Transform fold{outwards, along, middle}, inwards{outwards * -1.f, along * -1.f, middle};
  const int step = static_cast<int>(*lifted_), front = *lifted_ == Side::Right ? currentPage : currentPage - 1;
  const Color shade{0, 0, 0, 0.45f};
  const float shadeWidth = std::min(pull.Length() / 4, size.x / 12), reach = size.Length();

  DrawPage(Beyond(canvas, fold), front + 2 * step);
  Canvas(canvas).Apply(fold).Box({0, -reach, shadeWidth, 2 * reach},
                                 {.fill = shade, .fillTo = transparent, .gradient = Gradient::Right});

  // Its back is mirrored twice: at the spine, and at the fold.
  const Transform mirror = Transform::Of({}, {-1, 1});
  const Canvas back = Beyond(canvas, inwards).Apply(fold * mirror * fold.Inverse() * mirror);
  const Rect backArea{*lifted_ == Side::Right ? -size.x / 2 : 0, -size.y / 2, size.x / 2, size.y};
  back.Box(backArea, {.fill = shade, .shadow = {.color = shade, .blur = shadeWidth / 4}});
  DrawPage(back, front + step);
}

}  // namespace vextor
