// The canvas's state and its pictures. The shapes are in CanvasShapes.cpp.
#include "engine/draw/Canvas.h"

#include <array>
#include <utility>

#include "engine/draw/Brush.h"
#include "engine/draw/Picture.h"

namespace vextor {
namespace {

/// No picture is prepared larger than this, however far it is zoomed.
constexpr float largestSide = 4096;

/// Halves go the same way on both sides of 0, and whatever the last digit says.
float Round(float pixels) { return std::floor(pixels + 0.501f); }

Rect Rounded(Rect rect) {
  const float left = Round(rect.x), top = Round(rect.y);
  return {left, top, Round(rect.Right()) - left, Round(rect.Bottom()) - top};
}

bool Near(Rect a, Rect b) {
  return std::abs(a.x - b.x) + std::abs(a.y - b.y) + std::abs(a.width - b.width) + std::abs(a.height - b.height) <
         0.02f;
}

/// `share` runs from 0 to 256.
Pixel Mix(Pixel from, Pixel to, uint32_t share) {
  constexpr Pixel redBlue = 0x00FF00FF;
  const auto mix = [&](Pixel a, Pixel b) { return ((a & redBlue) * (256 - share) + (b & redBlue) * share) & ~redBlue; };
  return mix(from, to) >> 8 | mix(from >> 8, to >> 8);
}

/// The two neighbouring pixels along one axis between which a position lies.
struct Tap {
  Tap(float position, float first, float end) {
    const int fixed = std::min(std::max(first, position - 0.5f), end - 1) * 256 + 0.5f;
    before = fixed >> 8;
    share = fixed & 0xFF;
    after = before + (share != 0);
  }
  Pixel In(const Pixel* row) const { return Mix(row[before], row[after], share); }

  int before, after;
  uint32_t share;
};

/// Reads rows of `width` smoothly interpolated pixels out of a part of a bitmap, `step` apart.
class Sampler {
 public:
  Sampler(const Bitmap& bitmap, Rect part, Vec2 step, int width)
      : bitmap_(bitmap), part_(part), step_(step), row_(width) {}

  const Pixel* TurnedRow(Vec2 start) {
    for (int x = 0; x < std::ssize(row_); ++x) {
      const Vec2 point = start + step_ * x;
      const Tap column(point.x, part_.x, part_.Right()), line(point.y, part_.y, part_.Bottom());
      row_[x] = Mix(column.In(bitmap_.Row(line.before)), column.In(bitmap_.Row(line.after)), line.share);
    }
    return row_.data();
  }

  /// All rows start in the same column, so each line of the bitmap is stretched only once.
  const Pixel* UprightRow(Vec2 start) {
    for (size_t x = columns_.size(); x < row_.size(); ++x)
      columns_.emplace_back(start.x + step_.x * x, part_.x, part_.Right());
    const Tap line(start.y, part_.y, part_.Bottom());
    const Pixel *const upper = Stretched(line.before), *const lower = Stretched(line.after);
    if (upper == lower) return upper;
    std::transform(upper, upper + row_.size(), lower, row_.data(),
                   [=](Pixel a, Pixel b) { return Mix(a, b, line.share); });
    return row_.data();
  }

 private:
  struct Line {
    int y = -1;
    std::vector<Pixel> pixels;
  };

  const Pixel* Stretched(int y) {
    Line& line = lines_[y % 2];
    if (std::exchange(line.y, y) != y) {
      line.pixels.resize(row_.size());
      std::ranges::transform(columns_, line.pixels.begin(),
                             [source = bitmap_.Row(y)](Tap tap) { return tap.In(source); });
    }
    return line.pixels.data();
  }

  const Bitmap& bitmap_;
  Rect part_;
  Vec2 step_;
  std::vector<Pixel> row_;
  std::vector<Tap> columns_;
  std::array<Line, 2> lines_;
};

/// The edges of the three columns, or rows, of a nine-slice. Rims that do not fit shrink alike.
std::array<float, 4> Cuts(float start, float length, float firstRim, float lastRim) {
  const float fit = firstRim + lastRim > length ? length / (firstRim + lastRim) : 1;
  return {start, start + firstRim * fit, start + length - lastRim * fit, start + length};
}

}  // namespace

Canvas::Canvas(Bitmap& target) : target_(&target), clip_{0, 0, target.Size().x, target.Size().y} {}

Canvas& Canvas::Apply(const Transform& local) {
  transform_ = transform_ * local;
  return *this;
}

Canvas& Canvas::Density(float pixelsPerUnit) {
  density_ *= pixelsPerUnit;
  return Scale({pixelsPerUnit, pixelsPerUnit});
}

Canvas& Canvas::Clip(Rect rect) {
  clip_ = rect.Empty() ? Rect{} : clip_.Intersection(Rounded(transform_(rect)));
  return *this;
}

Canvas& Canvas::ClipFill(Rect rect, float amount, FillDirection direction) {
  if (amount >= 1) return *this;
  if (!(amount > 0)) return Clip({});
  const Vec2 filled = rect.Size() * amount;
  switch (direction) {
    case FillDirection::Right: return Clip({rect.x, rect.y, filled.x, rect.height});
    case FillDirection::Left: return Clip({rect.Right() - filled.x, rect.y, filled.x, rect.height});
    case FillDirection::Down: return Clip({rect.x, rect.y, rect.width, filled.y});
    case FillDirection::Up: return Clip({rect.x, rect.Bottom() - filled.y, rect.width, filled.y});
    default: break;
  }
  const Vec2 scale = transform_.Scale() * Vec2{direction == FillDirection::Clockwise ? 1.f : -1.f, 1};
  sector_ = Sector{Transform::Of({}, scale) * (transform_ * Transform::Of(rect.Center())).Inverse(), amount * 360};
  return *this;
}

Canvas& Canvas::Tint(Color color) {
  tint_ = tint_ * color;
  return *this;
}

Canvas& Canvas::Gray() {
  gray_ = true;
  return *this;
}

Canvas& Canvas::Wash(Color color) {
  wash_ = color;
  return *this;
}

Canvas& Canvas::Blend(BlendKind kind) {
  blend_ = kind;
  return *this;
}

Canvas& Canvas::Unsnapped() {
  snapped_ = false;
  return *this;
}

bool Canvas::Shows(Rect rect) const { return tint_.a > 0 && !transform_(rect).Grown(1).Intersection(clip_).Empty(); }

void Canvas::Clear(Color color) const {
  const Brush area(*this, clip_);
  for (int y = area.top; y < area.bottom; ++y) std::fill_n(target_->Row(y) + area.left, area.width, ToPixel(color));
}

Rect Canvas::Snapped(Rect rect) const {
  if (!Snaps()) return rect;
  Rect pixels = Rounded(transform_(rect));
  pixels.width = std::max(pixels.width, 1.f);  // a hair line does not vanish
  pixels.height = std::max(pixels.height, 1.f);
  return transform_.Inverse()(pixels);
}

void Canvas::Draw(const Picture& picture, Rect rect, NineSlice rims) const {
  if (rect.Empty() || picture.Size().x == 0 || !Shows(rect)) return;
  const bool sliced = rims != NineSlice{};
  const float scale = std::max(transform_.Scale().x, transform_.Scale().y);

  // Away from the resting scale only doubles and halves of it are prepared, so that a zoom needs few.
  const float prepared = density_ * std::exp2(std::ceil(std::log2(scale / density_) - 0.25f));
  const bool resting = Snaps() && !sliced && (transform_.Scale() - Vec2{prepared, prepared}).Length() < 0.001f;
  const Vec2 wanted = resting ? Rounded(transform_(rect)).Size() : (sliced ? picture.Size() : rect.Size()) * prepared;
  const auto side = [](float pixels) { return static_cast<int>(std::min(std::max(1.f, Round(pixels)), largestSide)); };
  const Bitmap& bitmap = picture.Pixels(side(wanted.x), side(wanted.y));
  if (!sliced) return Draw(bitmap, rect);

  const Vec2 grain{bitmap.Size().x / picture.Size().x, bitmap.Size().y / picture.Size().y};
  const auto fromX = Cuts(0, bitmap.Size().x, rims.left * grain.x, rims.right * grain.x);
  const auto fromY = Cuts(0, bitmap.Size().y, rims.top * grain.y, rims.bottom * grain.y);
  const auto toX = Cuts(rect.x, rect.width, rims.left, rims.right);
  const auto toY = Cuts(rect.y, rect.height, rims.top, rims.bottom);
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      const auto cell = [&](const auto& x, const auto& y) {
        return Rect{x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]};
      };
      Rect part = Rounded(cell(fromX, fromY));
      part.width = std::max(part.width, 1.f);  // rims that meet leave a middle of one pixel
      part.height = std::max(part.height, 1.f);
      DrawPart(bitmap, part, cell(toX, toY));
    }
  }
}

void Canvas::Draw(const Bitmap& bitmap, Rect rect) const {
  DrawPart(bitmap, {0, 0, bitmap.Size().x, bitmap.Size().y}, rect);
}

void Canvas::DrawFromAtlas(const Picture& atlas, Rect part, Rect rect) const {
  if (atlas.Size().x == 0 || !Shows(rect)) return;
  const float grain = std::min(density_, largestSide / std::max(atlas.Size().x, atlas.Size().y));
  const Vec2 size = atlas.Size() * grain;
  const Bitmap& bitmap = atlas.Pixels(std::max(1.f, Round(size.x)), std::max(1.f, Round(size.y)));
  DrawPart(bitmap, Rounded(Transform::Of({}, {grain, grain})(part)), rect);
}

void Canvas::DrawPart(const Bitmap& bitmap, Rect part, Rect rect) const {
  part = part.Intersection({0, 0, bitmap.Size().x, bitmap.Size().y});
  if (rect.Empty() || part.Empty()) return;
  const Rect pixels = Snaps() ? Rounded(transform_(rect)) : transform_(rect);
  const Rect unscaled{Round(pixels.x), Round(pixels.y), part.width, part.height};
  if (transform_.Upright() && transform_.xAxis.x > 0 && transform_.yAxis.y > 0 && Near(pixels, unscaled)) {
    Brush brush(*this, unscaled);
    if (brush.width == 0) return;
    const int x = part.x + brush.left - unscaled.x, shift = part.y - unscaled.y;
    for (int y = brush.top; y < brush.bottom; ++y) brush.Copy(y, bitmap.Row(y + shift) + x);
    return;
  }

  Brush brush(*this, pixels);
  rect = Snapped(rect);
  const Transform fromPart = transform_ *
                             Transform::Of(rect.Position(), {rect.width / part.width, rect.height / part.height}) *
                             Transform::Of(part.Position() * -1.f);
  const Transform toPart = fromPart.Inverse();
  const Vec2 stretch = fromPart.Scale(), center = part.Center(), half = part.Size() / 2;
  Sampler sampler(bitmap, part, toPart.xAxis, brush.width);
  std::vector<Coverage> edges(Snaps() ? 0 : brush.width);
  for (int y = brush.top; y < brush.bottom; ++y) {
    const Vec2 start = toPart(brush.Start(y));
    for (int x = 0, count = edges.size(); x < count; ++x) {
      const Vec2 offset = start + toPart.xAxis * x - center;
      edges[x] = ToCoverage(
          0.5f + std::min((half.x - std::abs(offset.x)) * stretch.x, (half.y - std::abs(offset.y)) * stretch.y));
    }
    brush.Copy(y, toPart.Upright() ? sampler.UprightRow(start) : sampler.TurnedRow(start),
               edges.empty() ? nullptr : edges.data());
  }
}

}  // namespace vextor
