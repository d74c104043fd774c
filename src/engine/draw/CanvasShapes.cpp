// The canvas's shapes. Each works out, row by row, how much of every pixel it covers, and leaves the rest to a Brush.
#include <array>
#include <utility>

#include "engine/draw/Brush.h"

namespace vextor {
namespace {

// An outline lies around the origin and tells a point's distance from its edge, negative inside.

struct RoundedBox {
  Vec2 half;
  float radius;

  float Distance(Vec2 point) const {
    const float x = std::abs(point.x) - half.x + radius, y = std::abs(point.y) - half.y + radius;
    const float outX = std::max(x, 0.f), outY = std::max(y, 0.f);
    return std::sqrt(outX * outX + outY * outY) + std::min(std::max(x, y), 0.f) - radius;
  }

  /// The columns and the rows this near to the middle are all alike, down to `depth` inside the edge.
  Vec2 StraightPart(float depth) const { return half - Vec2{1, 1} * std::max(radius, depth); }
};

struct Oval {
  Vec2 half;
  float radius;

  /// Exact for a circle, and close enough near the edge of other ellipses.
  float Distance(Vec2 point) const {
    constexpr float offCenter = 1e-4f;
    const Vec2 inverse{1 / half.x, 1 / half.y};
    const Vec2 unit = Vec2{std::abs(point.x) + offCenter, point.y} * inverse, slope = unit * inverse;
    const float reach = std::sqrt(unit.x * unit.x + unit.y * unit.y);
    return reach * (reach - 1) / std::sqrt(slope.x * slope.x + slope.y * slope.y);
  }

  Vec2 StraightPart(float) const { return {}; }
};

/// Lays a colour or a gradient over `frame` on rows of coverage.
class Filler {
 public:
  Filler(Brush& brush, const Paint& paint, const Transform& toPixels, Rect frame) : brush_(brush), paint_(paint) {
    if (!paint.fillTo) return;
    toFrame_ = (toPixels * Transform::Of(frame.Position(), frame.Size())).Inverse();
    if (paint.gradient == Gradient::Down && toFrame_.Upright()) return;
    row_.resize(brush.width);
    shades_.resize(std::min<float>(fullCoverage, 2 * std::max(toPixels(frame).width, toPixels(frame).height)) + 2);
    for (size_t i = 0; i < shades_.size(); ++i) shades_[i] = ToPixel(Shade(i / (shades_.size() - 1.f)));
  }

  void operator()(int y, const Coverage* coverage, Columns even = {}) {
    if (!paint_.fillTo) return brush_.Fill(y, paint_.fill, coverage, even);
    const Vec2 start = toFrame_(brush_.Start(y));
    if (row_.empty()) return brush_.Fill(y, Shade(Saturate(start.y)), coverage, even);
    const float last = shades_.size() - 1;
    const Vec2 step = toFrame_.xAxis;
    const Gradient gradient = paint_.gradient;
    Pixel* const row = row_.data();
    for (int x = 0, width = brush_.width; x < width; ++x)
      row[x] = static_cast<int>(Saturate(Progress(gradient, start + step * x)) * last + 0.5f);
    for (Pixel& shade : row_) shade = shades_[shade];  // apart, so that the loop above runs in vectors
    brush_.Copy(y, row_.data(), coverage);
  }

 private:
  Color Shade(float progress) const { return Lerp(paint_.fill, *paint_.fillTo, progress); }

  static float Progress(Gradient gradient, Vec2 point) {
    if (gradient != Gradient::Outward) return gradient == Gradient::Down ? point.y : point.x;
    const Vec2 fromCenter = point * 2 - Vec2{1, 1};
    return std::sqrt(fromCenter.x * fromCenter.x + fromCenter.y * fromCenter.y);
  }

  Brush& brush_;
  const Paint& paint_;
  Transform toFrame_;
  std::vector<Pixel> shades_, row_;  // only when the colour changes along a row
};

/// Hands `draw` each row's coverage, and where it is even. `cover` makes it from the distance, and does not vary below
/// `depth`.
template <class Outline>
void Trace(const Brush& brush, Outline outline, const Transform& toOutline, float depth, auto cover, auto&& draw) {
  const int width = brush.width;
  if (width == 0) return;
  std::vector<Coverage> coverage(width);
  Coverage* const row = coverage.data();
  const Vec2 step = toOutline.xAxis;
  const Vec2 straightPart = toOutline.Upright() ? outline.StraightPart(depth) : Vec2{};
  const float middle = toOutline.Inverse().origin.x - brush.left;
  const int alikeFrom = std::clamp<float>(middle - straightPart.x + 1, 0, width);
  const int alikeTo = std::clamp<float>(middle + straightPart.x - 1, alikeFrom, width);
  // Whole groups of four are the fastest, and the middle has room for what they do too much.
  const int leftEnd = std::min((alikeFrom + 3) & ~3, width);
  const int rightStart = std::max(leftEnd, width - ((width - alikeTo + 3) & ~3));
  bool wasStraight = false;
  for (int y = brush.top; y < brush.bottom; ++y) {
    const Vec2 start = toOutline(brush.Start(y));
    const auto at = [=](int x) { return ToCoverage(cover(outline.Distance(start + step * x))); };
    const bool straight = std::abs(start.y) < straightPart.y;
    if (!straight || !wasStraight) {
      for (int x = 0; x < leftEnd; ++x) row[x] = at(x);
      std::fill(row + leftEnd, row + rightStart, at(leftEnd));
      for (int x = rightStart; x < width; ++x) row[x] = at(x);
    }
    wasStraight = straight;
    draw(y, row, Columns{leftEnd, rightStart});
  }
}

std::vector<Vec2> Mapped(std::span<const Vec2> points, const Transform& transform) {
  std::vector<Vec2> mapped;
  for (const Vec2 point : points) mapped.push_back(transform(point));
  return mapped;
}

/// Adds to `steps` by how much an edge changes the coverage from each pixel of a row to the next.
void AddEdge(std::span<float> steps, Vec2 from, Vec2 to) {
  const float enter = Saturate(from.y), leave = Saturate(to.y);
  if (enter == leave) return;
  const auto xAt = [&](float y) {
    return from.x + static_cast<double>(to.x - from.x) * (y - from.y) / (to.y - from.y);
  };
  const double left = std::min(xAt(enter), xAt(leave)), right = std::max({xAt(enter), xAt(leave), left + 1e-6});
  const auto areaUpTo = [](double x) { return x < 0 ? 0 : x < 1 ? x * x / 2 : x - 0.5; };
  const double width = steps.size();
  const int first = std::clamp(left, 0.0, width), last = std::clamp(right + 1, 0.0, width - 1);
  float before = 0;
  for (int x = first; x <= last; ++x) {
    const float covered = (leave - enter) * (areaUpTo(x + 1 - left) - areaUpTo(x + 1 - right)) / (right - left);
    steps[x] += covered - before;
    before = covered;
  }
}

}  // namespace

template <class Outline>
void Canvas::Shape(Rect rect, const Paint& paint) const {
  if (rect.Empty() || transform_.Determinant() == 0 || !Shows(paint.Reach(rect))) return;
  rect = Snapped(rect);

  // Outlines are measured in pixels, so that an edge is one pixel soft at every scale.
  const Vec2 stretch = transform_.Scale(), half = rect.Size() * stretch / 2;
  const float scale = std::min(stretch.x, stretch.y);
  const auto outline = [&](float radius) { return Outline{half, std::min({radius * scale, half.x, half.y})}; };
  const auto around = [&](Vec2 center) {
    return Transform::Of({}, stretch) * (transform_ * Transform::Of(center)).Inverse();
  };

  if (const Shadow& shadow = paint.shadow; shadow.color.a > 0) {
    Brush brush(*this, transform_(rect.Moved(shadow.offset).Grown(shadow.blur)));
    const float softness = std::max(1.f, 2 * shadow.blur * scale), steepness = 1 / softness;
    const auto fade = [=](float distance) {
      const float t = Saturate(0.5f - distance * steepness);
      return t * t * (3 - 2 * t);
    };
    Trace(brush, outline(std::max(paint.radius, shadow.blur)), around(rect.Center() + shadow.offset), softness / 2,
          fade, [&](int y, const Coverage* row, Columns even) { brush.Fill(y, shadow.color, row, even); });
  }

  Brush brush(*this, transform_(rect));
  if (brush.width == 0) return;
  float border = paint.border.a > 0 ? paint.borderWidth * scale : 0;
  if (Snaps() && border > 0) border = std::max(1.f, std::round(border));
  if (paint.fill.a > 0 || paint.fillTo) {
    // Under a solid border the fill stays back from the edge, where it would shine through.
    const float inset = paint.border.a >= 1 ? std::clamp(border - 1, 0.f, 1.f) : 0;
    Trace(
        brush, outline(paint.radius), around(rect.Center()), 2, [=](float distance) { return 0.5f - distance - inset; },
        Filler(brush, paint, transform_, rect));
  }
  if (border > 0) {
    const auto ring = [=](float distance) { return Saturate(0.5f - distance) - Saturate(0.5f - distance - border); };
    Trace(brush, outline(paint.radius), around(rect.Center()), border + 1, ring,
          [&](int y, const Coverage* row, Columns even) { brush.Fill(y, paint.border, row, even); });
  }
}

void Canvas::Box(Rect rect, const Paint& paint) const { Shape<RoundedBox>(rect, paint); }

void Canvas::Ellipse(Rect rect, const Paint& paint) const { Shape<Oval>(rect, paint); }

void Canvas::Polygon(std::span<const Vec2> corners, const Paint& paint) const {
  if (corners.size() < 3) return;
  const std::vector<Vec2> pixels = Mapped(corners, transform_);
  if (Brush brush(*this, Around(pixels)); brush.width > 0) {
    Filler fill(brush, paint, transform_, Around(corners));
    std::vector<float> steps(brush.width);
    std::vector<Coverage> row(brush.width);
    for (int y = brush.top; y < brush.bottom; ++y) {
      const Vec2 origin{static_cast<float>(brush.left), static_cast<float>(y)};
      std::ranges::fill(steps, 0);
      for (Vec2 from = pixels.back(); const Vec2 to : pixels)
        AddEdge(steps, std::exchange(from, to) - origin, to - origin);
      float covered = 0;
      for (int x = 0; x < brush.width; ++x) row[x] = ToCoverage(std::abs(covered += steps[x]));
      fill(y, row.data());
    }
  }
  if (paint.borderWidth > 0) {
    std::vector<Vec2> closed(corners.begin(), corners.end());
    closed.push_back(corners.front());
    Line(closed, paint.borderWidth, paint.border);
  }
}

void Canvas::Line(std::span<const Vec2> points, float width, Color color) const {
  if (points.size() < 2 || !(width > 0)) return;
  const std::vector<Vec2> pixels = Mapped(points, transform_);
  const float thickness = width * std::sqrt(std::abs(transform_.Determinant())), reach = thickness / 2 + 0.5f;
  Brush brush(*this, Around(pixels).Grown(reach));
  std::vector<Coverage> row(brush.width);
  for (int y = brush.top; y < brush.bottom; ++y) {
    std::ranges::fill(row, 0);
    for (size_t i = 1; i < pixels.size(); ++i) {
      const Vec2 from = pixels[i - 1] - brush.Start(y), along = pixels[i] - pixels[i - 1];
      const Rect near =
          Around(std::array{from, from + along}).Grown(reach).Intersection({0, -1, brush.width - 0.5f, 2});
      if (near.Empty()) continue;
      const Vec2 gauge = along / std::max(along.x * along.x + along.y * along.y, 1e-6f);
      for (int x = near.x, last = near.Right(); x <= last; ++x) {
        const Vec2 point{x - from.x, -from.y};
        const Vec2 gap = point - along * Saturate(point.x * gauge.x + point.y * gauge.y);
        row[x] = std::max(row[x], ToCoverage(std::min(reach - std::sqrt(gap.x * gap.x + gap.y * gap.y), thickness)));
      }
    }
    brush.Fill(y, color, row.data());
  }
}

}  // namespace vextor
