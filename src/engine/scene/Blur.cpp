#include "engine/scene/Blur.h"

#include "engine/draw/Canvas.h"
#include "engine/scene/Camera.h"

namespace vextor {
namespace {

/// Adds up to 256 pixels, channel by channel.
class PixelSum {
 public:
  void Add(Pixel pixel) {
    redBlue_ += pixel & mask;
    alphaGreen_ += pixel >> 8 & mask;
  }

  /// The sum times `share`, which is at most 1 by the number of pixels.
  Pixel Times(float share) const {
    const uint32_t factor = share * 0x10000;
    const auto scaled = [&](uint32_t two) { return ((two >> 16) * factor & 0xFF0000) | (two & 0xFFFF) * factor >> 16; };
    return scaled(redBlue_) | scaled(alphaGreen_) << 8;
  }

 private:
  static constexpr Pixel mask = 0x00FF00FF;
  uint32_t redBlue_ = 0, alphaGreen_ = 0;
};

/// Each pixel is the mean of four from a square of `step` by `step`.
Bitmap Shrunk(const Bitmap& picture, int step) {
  Bitmap small(picture.Width() / step, picture.Height() / step);
  const int near = step / 4, far = step * 3 / 4;
  for (int y = 0; y < small.Height(); ++y) {
    const Pixel *upper = picture.Row(y * step + near), *lower = picture.Row(y * step + far);
    for (int x = 0; x < small.Width(); ++x) {
      PixelSum sum;
      for (const int column : {x * step + near, x * step + far}) {
        sum.Add(upper[column]);
        sum.Add(lower[column]);
      }
      small.Row(y)[x] = sum.Times(0.25f);
    }
  }
  return small;
}

int ShrinkStep(const Bitmap& picture) { return std::max(2, picture.Height() / 180); }

void StretchOver(Bitmap& picture, const Bitmap& small) {
  Canvas(picture).Draw(small, {0, 0, picture.Size().x, picture.Size().y});
}

}  // namespace

void Streak(Bitmap& picture, const FocusBlur& blur) {
  constexpr int taps = 8;
  constexpr float longestStreak = 0.25f;  // of the way to the centre, at the size 1
  const Bitmap small = Shrunk(picture, ShrinkStep(picture));
  if (small.Empty() || !std::isfinite(blur.center.x + blur.center.y + blur.size + blur.eyes)) return;
  const Vec2 center =
      Vec2{std::clamp(blur.center.x, 0.f, 1.f), std::clamp(blur.center.y, 0.f, 1.f)} * (small.Size() - Vec2{1, 1});
  const float stride = std::clamp(blur.size * longestStreak, 0.f, 1.f) / taps;
  const float closeness = 4 * blur.eyes * blur.eyes / (small.Size().y * small.Size().y);
  Bitmap streaks(small.Width(), small.Height());
  for (int y = 0; y < small.Height(); ++y) {
    for (int x = 0; x < small.Width(); ++x) {
      const Vec2 inwards{center.x - x, center.y - y}, step = inwards * stride;
      const float cover = std::min((inwards.x * inwards.x + inwards.y * inwards.y) * closeness - 0.3f, 1.f);
      if (cover <= 0) continue;
      PixelSum sum;
      for (int tap = 0; tap < taps; ++tap) sum.Add(small.Row(y + step.y * tap)[static_cast<int>(x + step.x * tap)]);
      streaks.Row(y)[x] = sum.Times(cover / taps);
    }
  }
  StretchOver(picture, streaks);
}

void Soften(Bitmap& picture) {
  const Bitmap small = Shrunk(picture, ShrinkStep(picture));
  StretchOver(picture, small.Resized(small.Width() / 2, small.Height() / 2));
}

}  // namespace vextor
