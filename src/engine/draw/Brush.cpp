#include "engine/draw/Brush.h"

#include "engine/draw/PixelPack.h"

namespace vextor {
namespace {

using namespace packs;

Pack Over(Pack above, Pack below) { return above + Scale(below, 256 - (above >> 24)); }

Pack Add(Pack a, Pack b) {
  const auto sum = [](Words p, Words q) { return Words(Halves(p + q) | (Halves(p + q) > 0xFF)) & 0xFF; };
  return Pack(sum(Words(a) & 0xFF, Words(b) & 0xFF) | sum(Words(a) >> 8, Words(b) >> 8) << 8);
}

/// Keeps the brightness as the eye weighs it.
Pack Grayed(Pack pixels) {
  const Pack light = ((pixels >> 16 & 0xFF) * 77 + (pixels >> 8 & 0xFF) * 150 + (pixels & 0xFF) * 29) >> 8;
  return (pixels & 0xFF000000) | light << 16 | light << 8 | light;
}

/// `wash` is a colour whose alpha says how far the pixels turn towards it.
Pack Washed(Pack pixels, Pixel wash) {
  const Pack colors = Scale(pixels, Pack{} + (255 - (wash >> 24))) + Scale(Pack{} + wash, (pixels >> 24) + 1);
  return (pixels & 0xFF000000) | (colors & 0xFFFFFF);
}

/// The kinds other than covering.
Pack Meet(BlendKind kind, Pack above, Pack below) {
  if (kind == BlendKind::Additive) return Add(above, below);
  constexpr uint32_t mask = 0x00FF00FF, whole = 0x01000100;
  const Pack redBlue = above & mask, alphaGreen = above >> 8 & mask;
  if (kind == BlendKind::AdditiveSoft) return above + Scale(below, whole - redBlue, whole - alphaGreen);
  const Pack uncovered = whole - (above >> 24 | above >> 24 << 16);
  const Pack product = Scale(below, redBlue + uncovered, alphaGreen + uncovered);
  return kind == BlendKind::Multiply ? product : Add(product, Scale(below, redBlue, alphaGreen));
}

}  // namespace

Pixel ToPixel(Color color) {
  const float alpha = Saturate(color.a) * 255;
  const auto byte = [&](float channel) { return static_cast<Pixel>(Saturate(channel) * alpha + 0.5f); };
  return byte(1) << 24 | byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b);
}

Brush::Brush(const Canvas& canvas, Rect area)
    : canvas_(canvas), tint_(canvas.tint_), wash_(canvas.wash_.a > 0 ? ToPixel(canvas.wash_) : 0) {
  if (!std::isfinite(area.Right() + area.Bottom()) || !(tint_.a > 0)) return;
  constexpr float roundingError = 0.002f;
  area = area.Grown(-roundingError).Intersection(canvas.clip_);
  if (area.Empty()) return;
  left = area.x;
  top = area.y;
  width = std::min(std::ceil(area.Right()), canvas.clip_.Right()) - left;
  bottom = std::min(std::ceil(area.Bottom()), canvas.clip_.Bottom());
}

template <class Source>
[[gnu::always_inline]] inline void Brush::Blend(int y, Columns columns, Source source) {
  Pixel* const row = canvas_.target_->Row(y) + left;
  const BlendKind kind = canvas_.blend_;
  const auto blend = [=](int x, auto lanes) {
    Pack pixels = source(x, lanes);
    if (AllZero(pixels)) return;
    if (kind != BlendKind::Normal) {
      pixels = Meet(kind, pixels, Load(row + x, lanes));
    } else if (!AllZero(~pixels >> 24)) {
      pixels = Over(pixels, Load(row + x, lanes));
    }
    std::memcpy(row + x, &pixels, lanes * sizeof(Pixel));
  };
  int x = columns.from;
  for (; x + packSize <= columns.to; x += packSize) blend(x, Lanes<packSize>{});
  for (; x + 4 <= columns.to; x += 4) blend(x, Lanes<4>{});
  for (; x < columns.to; ++x) blend(x, Lanes<1>{});
}

void Brush::Fill(int y, Color color, const Coverage* coverage, Columns even) {
  if (color != inkColor_) ink_ = ToPixel((inkColor_ = color) * tint_);
  Pack ink = Pack{} + ink_;
  if (canvas_.gray_) ink = Grayed(ink);
  if (wash_) ink = Washed(ink, wash_);
  coverage = WithinSector(y, coverage);
  const auto covered = [=](int x, auto lanes) { return Scale(ink, Load(coverage + x, lanes)); };
  if (even.from >= even.to || canvas_.sector_) return Blend(y, {0, width}, covered);
  Blend(y, {0, even.from}, covered);
  const Pack flat = Scale(ink, Pack{} + coverage[even.from]);
  if (flat[0] >> 24 == 0xFF && canvas_.blend_ == BlendKind::Normal) {
    std::fill_n(canvas_.target_->Row(y) + left + even.from, even.to - even.from, flat[0]);
  } else if (flat[0] != 0) {
    Blend(y, even, [=](int, auto) { return flat; });
  }
  Blend(y, {even.to, width}, covered);
}

void Brush::Copy(int y, const Pixel* source, Columns only, const Coverage* coverage) {
  coverage = WithinSector(y, coverage);
  const bool gray = canvas_.gray_;
  const Pixel wash = wash_;
  if (!coverage && !gray && !wash && tint_ == Color{}) {
    return Blend(y, only, [=](int x, auto lanes) { return Load(source + x, lanes); });
  }
  const auto factor = [&](float channel) { return static_cast<uint32_t>(ToCoverage(Saturate(channel) * tint_.a)); };
  const Pack redBlue = Pack{} + (factor(tint_.r) << 16 | factor(tint_.b));
  const Pack alphaGreen = Pack{} + (factor(1) << 16 | factor(tint_.g));
  const auto tinted = [=](int x, auto lanes) { return Scale(Load(source + x, lanes), redBlue, alphaGreen); };
  if (!coverage && !gray && !wash) return Blend(y, only, tinted);
  Blend(y, only, [=](int x, auto lanes) {
    Pack pixels = tinted(x, lanes);
    if (gray) pixels = Grayed(pixels);
    if (wash) pixels = Washed(pixels, wash);
    return coverage ? Scale(pixels, Load(coverage + x, lanes)) : pixels;
  });
}

const Coverage* Brush::WithinSector(int y, const Coverage* coverage) {
  if (!canvas_.sector_) return coverage;
  const auto& [toDial, degrees] = *canvas_.sector_;
  const float cos = std::cos(degrees * radiansPerDegree), sin = std::sin(degrees * radiansPerDegree);
  sectorRow_.resize(width);
  for (int x = 0; x < width; ++x) {
    const Vec2 point = toDial(Start(y)) + toDial.xAxis * x;
    const float afterStart = point.x, beforeEnd = -(point.x * cos + point.y * sin);
    const float depth = degrees <= 180 ? std::min(afterStart, beforeEnd) : std::max(afterStart, beforeEnd);
    sectorRow_[x] = ToCoverage(depth + 0.5f) * (coverage ? coverage[x] : fullCoverage) / fullCoverage;
  }
  return sectorRow_.data();
}

}  // namespace vextor
