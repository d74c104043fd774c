#include "engine/draw/CanvasSampler.h"

#include <utility>

#include "engine/draw/PixelPack.h"

namespace vextor {
namespace {

using namespace packs;
using Floats [[gnu::vector_size(packBytes)]] = float;
using Integers [[gnu::vector_size(packBytes)]] = int32_t;

constexpr uint32_t whole = 256;
constexpr Floats lanes = []<int... lane>(std::integer_sequence<int, lane...>) { return Floats{lane...}; }
(std::make_integer_sequence<int, packSize>());

Floats Least(Floats a, Floats b) { return a < b ? a : b; }
Floats Most(Floats a, Floats b) { return a > b ? a : b; }
Integers Truncated(Floats values) { return __builtin_convertvector(values, Integers); }
void Store(void* to, Pack pack) { std::memcpy(to, &pack, sizeof pack); }

/// `share` runs from 0 to 256.
Pack Mix(Pack from, Pack to, Pack share) {
  const Words toShare = Words(share | share << 16), fromShare = whole - toShare;
  return Pack(((Words(from) & 0xFF) * fromShare + (Words(to) & 0xFF) * toShare) >> 8 |
              (((Words(from) >> 8) * fromShare + (Words(to) >> 8) * toShare) & 0xFF00));
}

struct Neighbours {
  Pack left, right;
};

/// The pixels at a pack's places, and those to the right of them.
[[gnu::always_inline]] inline Neighbours Gather(const Pixel* pixels, const uint32_t* places) {
  const auto two = [&](int lane) {
    long long pair;
    std::memcpy(&pair, pixels + places[lane], sizeof pair);
    return pair;
  };
#ifdef __AVX2__  // which shuffles fastest within each half
  const auto first = Floats(Pairs{two(0), two(1), two(4), two(5)}),
             second = Floats(Pairs{two(2), two(3), two(6), two(7)});
  return {Pack(__builtin_shufflevector(first, second, 0, 2, 8, 10, 4, 6, 12, 14)),
          Pack(__builtin_shufflevector(first, second, 1, 3, 9, 11, 5, 7, 13, 15))};
#else
  const Pack first = Pack(Pairs{two(0), two(1)}), second = Pack(Pairs{two(2), two(3)});
  return {__builtin_shufflevector(first, second, 0, 2, 4, 6), __builtin_shufflevector(first, second, 1, 3, 5, 7)};
#endif
}

/// The same within one line of a bitmap. Where that is not shrunk, the places lie close enough to be read at once.
[[gnu::always_inline]] inline Neighbours GatherInLine(const Pixel* line, [[maybe_unused]] uint32_t length,
                                                      const uint32_t* places) {
#ifdef __AVX2__
  if (const uint32_t first = places[0]; places[packSize - 1] - first < packSize && first + packSize < length) {
    const auto picks = Integers(Load(places) - first);
    return {Pack(__builtin_ia32_permvarsi256(Integers(Load(line + first)), picks)),
            Pack(__builtin_ia32_permvarsi256(Integers(Load(line + first + 1)), picks))};
  }
#endif
  return Gather(line, places);
}

/// At least two pixels each way, by repeating what there is.
Bitmap Widened(const Bitmap& bitmap) {
  if (bitmap.Width() > 1 && bitmap.Height() > 1) return {};
  return bitmap.Resized(std::max(bitmap.Width(), 2), std::max(bitmap.Height(), 2));
}

}  // namespace

struct Sampler::Axis {
  /// The first of the two pixels between which a position lies, and the share of the second.
  struct Taps {
    Pack before, share;
  };

  Taps TapsAt(Floats position) const {
    const Floats within = Least(Most(position - 0.5f, Floats{} + first), Floats{} + (end - 1));
    const Integers before = Truncated(Least(within, Floats{} + lastPair));
    return {Pack(before), Pack(Truncated(within * whole + 0.5f) - (before << 8))};
  }

  /// How far inside the part a position lies, in pixels of the screen.
  Floats Depth(Floats position) const { return Least(position - first, end - position) * stretch; }

  /// Of a row that begins at `start` and goes on by `step`, those columns that come within a pixel of the part.
  Columns Narrowed(Columns columns, float start, float step) const {
    const float margin = 1 / stretch, one = (first - margin - start) / step, other = (end + margin - start) / step;
    if (!std::isfinite(one + other)) return columns;
    const int from = std::clamp<float>(std::min(one, other), columns.from, columns.to);
    return {from, static_cast<int>(std::clamp<float>(std::max(one, other) + 1, from, columns.to))};
  }

  static Pack Cover(Floats depth) {
    return Pack(Truncated(Least(Most(depth + 0.5f, Floats{}), Floats{} + 1) * whole + 0.5f));
  }

  float first, end, lastPair, stretch;
};

Sampler::Axis Sampler::Across() const { return {part_.x, part_.Right(), bitmap_.Width() - 2.f, stretch_.x}; }
Sampler::Axis Sampler::Down() const { return {part_.y, part_.Bottom(), bitmap_.Height() - 2.f, stretch_.y}; }

Sampler::Sampler(const Bitmap& bitmap, Rect part, const Transform& toPart, float left, int width, Edges edges)
    : widened_(Widened(bitmap)),
      bitmap_(widened_.Empty() ? bitmap : widened_),
      part_(part),
      toPart_(toPart),
      stretch_(toPart.Inverse().Scale()),
      left_(left),
      width_(width),
      edges_(edges),
      row_((width + packSize - 1) / packSize * packSize) {
  if (!toPart.Upright()) return;
  for (auto* list : {&columns_, &shares_, &covers_, &lines_[0].pixels, &lines_[1].pixels}) list->resize(row_.size());
  const Axis across = Across();
  for (int x = 0; x < width; x += packSize) {
    const Floats position = toPart(Vec2{left, 0}).x + toPart.xAxis.x * (lanes + static_cast<float>(x));
    const auto [before, share] = across.TapsAt(position);
    Store(&columns_[x], before);
    Store(&shares_[x], share);
    Store(&covers_[x], edges == Edges::Smooth ? Axis::Cover(across.Depth(position)) : Pack{} + whole);
  }
}

Sampler::Samples Sampler::TurnedRow(float y) {
  const Axis across = Across(), down = Down();
  const Vec2 start = toPart_(Vec2{left_, y}), step = toPart_.xAxis;
  const Pixel* const pixels = bitmap_.Row(0);
  const uint32_t pitch = bitmap_.Width();
  Pixel* const row = row_.data();
  const Columns crossed = down.Narrowed(across.Narrowed({0, width_}, start.x, step.x), start.y, step.y);
  for (int x = crossed.from / packSize * packSize; x < crossed.to; x += packSize) {
    const Floats along = lanes + static_cast<float>(x), u = start.x + step.x * along, v = start.y + step.y * along;
    const Pack cover = Axis::Cover(Least(across.Depth(u), down.Depth(v)));
    Store(row + x, Pack{});
    if (AllZero(cover)) continue;
    const Axis::Taps column = across.TapsAt(u), line = down.TapsAt(v);
    uint32_t places[packSize];
    Store(places, line.before * pitch + column.before);
    const Neighbours upper = Gather(pixels, places), lower = Gather(pixels + pitch, places);
    if (AllZero(upper.left | upper.right | lower.left | lower.right)) continue;
    const Pack mixed =
        Mix(Mix(upper.left, upper.right, column.share), Mix(lower.left, lower.right, column.share), line.share);
    Store(row + x, Scale(mixed, cover));
  }
  return {row, crossed};
}

const Pixel* Sampler::UprightRow(float y) {
  const Floats position = Floats{} + toPart_(Vec2{left_, y}).y;
  const auto [before, share] = Down().TapsAt(position);
  const Pack cover = edges_ == Edges::Smooth ? Axis::Cover(Down().Depth(position)) : Pack{} + whole;
  const Pixel *const upper = Stretched(before[0]), *const lower = Stretched(before[0] + 1);
  Pixel* const row = row_.data();
  const int width = row_.size();
  for (int x = 0; x < width; x += packSize) Store(row + x, Mix(Load(upper + x), Load(lower + x), share));
  for (int x = 0; x < width && cover[0] != whole; x += packSize) Store(row + x, Scale(Load(row + x), cover));
  return row;
}

const Pixel* Sampler::Stretched(int y) {
  Line& line = lines_[y % 2];
  Pixel* const stretched = line.pixels.data();
  if (std::exchange(line.y, y) == y) return stretched;
  const Pixel* const source = bitmap_.Row(y);
  const uint32_t *const columns = columns_.data(), *const shares = shares_.data(), *const covers = covers_.data();
  const int width = row_.size(), length = bitmap_.Width();
  for (int x = 0; x < width; x += packSize) {
    const auto [left, right] = GatherInLine(source, length, columns + x);
    Store(stretched + x, Mix(left, right, Load(shares + x)));
  }
  const auto soften = [&](int x) {
    if (covers[x] != whole) stretched[x] = Scale(Pack{stretched[x]}, Pack{covers[x]})[0];
    return covers[x] != whole;
  };
  int x = 0;
  while (x < width && soften(x)) ++x;
  for (int last = width - 1; last > x && soften(last);) --last;
  return stretched;
}

}  // namespace vextor
