#include "engine/scene/Cutout.h"

#include "engine/Text.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/TextLayout.h"

namespace vextor {

Result<Cutout> Cutout::From(CutoutPlan plan) {
  Cutout cutout;
  if (!plan.picture.empty()) {
    cutout.picture_ = Pictures::Find(plan.picture);
    if (!cutout.picture_) return Fail("there is no picture {0}", plan.picture);
    const Vec2 size = plan.part ? plan.part->Size() : cutout.picture_->Size();
    if (!plan.box) plan.box = {-size.x / 2, -size.y / 2, size.x, size.y};
  }
  if (plan.box.has_value() + plan.ellipse.has_value() + !plan.polygon.empty() + !plan.line.empty() != 1) {
    return Fail("one of box, ellipse, polygon, line and picture is needed");
  }
  cutout.bounds_ = plan.box || plan.ellipse
                       ? plan.paint.Reach(plan.box ? *plan.box : *plan.ellipse)
                       : Around(plan.line.empty() ? plan.polygon : plan.line).Grown(plan.paint.borderWidth / 2);
  cutout.plan_ = std::move(plan);
  return cutout;
}

void Cutout::Draw(const Canvas& canvas) const {
  if (!canvas.Shows(bounds_)) return;
  if (picture_ && plan_.part) return canvas.DrawFromAtlas(*picture_, *plan_.part, *plan_.box);
  if (picture_) return canvas.Draw(*picture_, *plan_.box);
  if (plan_.box) return canvas.Box(*plan_.box, plan_.paint);
  if (plan_.ellipse) return canvas.Ellipse(*plan_.ellipse, plan_.paint);
  if (plan_.line.empty()) return canvas.Polygon(plan_.polygon, plan_.paint);
  canvas.Line(plan_.line, plan_.paint.borderWidth, plan_.paint.border);
}

void DrawStandIn(const Canvas& canvas, Rect frame, std::string_view path, float radius) {
  canvas.Box(
      frame,
      {.fill = Color::Rgb(0x5A6B8C, 0.25f), .radius = radius, .border = Color::Rgb(0xB8C4DC, 0.7f), .borderWidth = 1});
  const Rect room = frame.Grown(-8);
  const TextStyle style{.size = 14,
                        .color = Color::Rgb(0xDCE4F4),
                        .align = Align::Center,
                        .verticalAlign = Align::Center,
                        .shadow = {Color::Rgb(0x000000, 0.6f), {0, 1}},
                        .shrink = true,
                        .tags = false};
  const Vec2 unmirror{canvas.ToPixels().Determinant() < 0 ? -1.f : 1.f, 1};
  TextLayout(ReplaceAll(ReplaceAll(path, ".json", ""), "/", "\n"), style, room.Size())
      .Draw(Canvas(canvas).Scale(unmirror).Translate(room.Position()));
}

}  // namespace vextor
