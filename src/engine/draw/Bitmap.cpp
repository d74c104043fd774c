#include "engine/draw/Bitmap.h"

#include <SDL_image.h>

#include <array>

#include "engine/Owned.h"

namespace vextor {
namespace {

using Surface = Owned<SDL_Surface, SDL_FreeSurface>;

constexpr unsigned Channel(Pixel pixel, int index) { return pixel >> 8 * index & 0xFF; }
constexpr int alphaChannel = 3;

/// Multiplies the colours, but not the alpha, by a fraction.
Pixel ScaleColors(Pixel pixel, unsigned numerator, unsigned denominator) {
  Pixel scaled = pixel & 0xFF000000;
  for (int i = 0; i < alphaChannel; ++i) {
    scaled |= std::min((Channel(pixel, i) * numerator + denominator / 2) / denominator, 255u) << 8 * i;
  }
  return scaled;
}

/// Brings the rows to `width` with a tent filter and turns them into columns, so that twice is a whole resize.
Bitmap ResizedAndTransposed(const Bitmap& source, int width) {
  Bitmap result(source.Height(), width);
  const float step = static_cast<float>(source.Width()) / width, reach = std::max(step, 1.f);
  std::vector<float> weights;
  for (int x = 0; x < width; ++x) {
    const float center = (x + 0.5f) * step - 0.5f;
    const int first = std::max(0, static_cast<int>(std::ceil(center - reach)));
    const int last = std::min(source.Width() - 1, static_cast<int>(center + reach));
    float total = 0;
    weights.clear();
    for (int i = first; i <= last; ++i) total += weights.emplace_back(std::max(0.f, reach - std::abs(i - center)));
    for (float& weight : weights) weight /= total;

    for (int y = 0; y < source.Height(); ++y) {
      std::array<float, 4> sum{0.5f, 0.5f, 0.5f, 0.5f};
      const Pixel* pixel = source.Row(y) + first;
      for (const float weight : weights) {
        for (int i = 0; i < 4; ++i) sum[i] += weight * static_cast<int>(Channel(*pixel, i));
        ++pixel;
      }
      for (int i = 0; i < 4; ++i) result.Row(x)[y] |= static_cast<Pixel>(sum[i]) << 8 * i;
    }
  }
  return result;
}

}  // namespace

Bitmap::Bitmap(int width, int height) {
  if (width <= 0 || height <= 0) return;
  width_ = width;
  height_ = height;
  pixels_.resize(static_cast<size_t>(width) * height);
}

Bitmap Bitmap::Adopt(SDL_Surface* surface) {
  Surface given(surface);
  const Surface plain(given ? SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_ARGB8888, 0) : nullptr);
  given.reset();  // a large one takes 64 MiB
  if (!plain) return {};
  Bitmap bitmap(plain->w, plain->h);
  for (int y = 0; y < bitmap.height_; ++y) {
    const auto* row = reinterpret_cast<const Pixel*>(static_cast<const char*>(plain->pixels) + y * plain->pitch);
    std::transform(row, row + bitmap.width_, bitmap.Row(y),
                   [](Pixel pixel) { return ScaleColors(pixel, Channel(pixel, alphaChannel), 255); });
  }
  return bitmap;
}

Color Bitmap::At(int x, int y) const {
  const Pixel pixel = Row(y)[x];
  const unsigned alpha = Channel(pixel, alphaChannel);
  return Color::Rgb(ScaleColors(pixel, 255, std::max(alpha, 1u)), alpha / 255.f);
}

Bitmap Bitmap::Cropped(Rect area) const {
  area = area.Intersection({0, 0, Size().x, Size().y});
  Bitmap part(area.width, area.height);
  for (int y = 0; y < part.height_; ++y) {
    std::copy_n(Row(static_cast<int>(area.y) + y) + static_cast<int>(area.x), part.width_, part.Row(y));
  }
  return part;
}

Bitmap Bitmap::Resized(int width, int height) const {
  if (Empty() || width <= 0 || height <= 0) return {width, height};
  return ResizedAndTransposed(ResizedAndTransposed(*this, width), height);
}

Result<std::string> Bitmap::Png() const {
  std::vector<Pixel> plain = pixels_;
  for (Pixel& pixel : plain) {
    const unsigned alpha = Channel(pixel, alphaChannel);
    if (alpha != 0 && alpha != 255) pixel = ScaleColors(pixel, 255, alpha);
  }
  const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(plain.data(), width_, height_, 32, width_ * sizeof(Pixel),
                                                           SDL_PIXELFORMAT_ARGB8888));
  std::string bytes;
  SDL_RWops sink{};
  sink.hidden.unknown.data1 = &bytes;
  sink.write = [](SDL_RWops* self, const void* data, size_t size, size_t count) {
    static_cast<std::string*>(self->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
    return count;
  };
  if (Empty() || !surface || IMG_SavePNG_RW(surface.get(), &sink, SDL_FALSE) != 0) {
    return Fail("no PNG of {0} x {1} pixels: {2}", width_, height_, SDL_GetError());
  }
  return bytes;
}

}  // namespace vextor
