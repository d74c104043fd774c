#include "engine/draw/Bitmap.h"

#include <SDL_surface.h>
#include <png.h>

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

/// Of any kind of PNG. When the library fails it jumps back to the first line, so what owns memory is the caller's.
bool ReadPng(png_structp png, png_infop info, Bitmap& bitmap) {
  if (setjmp(png_jmpbuf(png))) return false;
  png_read_info(png, info);
  png_set_expand(png);
  png_set_scale_16(png);
  png_set_gray_to_rgb(png);
  png_set_add_alpha(png, 255, PNG_FILLER_AFTER);
  png_set_bgr(png);
  const int passes = png_set_interlace_handling(png);
  png_read_update_info(png, info);
  bitmap = Bitmap(png_get_image_width(png, info), png_get_image_height(png, info));
  for (int pass = 0; pass < passes; ++pass) {
    for (int y = 0; y < bitmap.Height(); ++y) png_read_row(png, reinterpret_cast<png_bytep>(bitmap.Row(y)), nullptr);
  }
  return true;
}

/// In the same way. `row` has room for one.
bool WritePng(png_structp png, png_infop info, const Bitmap& bitmap, std::vector<Pixel>& row) {
  if (setjmp(png_jmpbuf(png))) return false;
  png_set_IHDR(png, info, bitmap.Width(), bitmap.Height(), 8, PNG_COLOR_TYPE_RGB_ALPHA, PNG_INTERLACE_NONE,
               PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
  png_write_info(png, info);
  png_set_bgr(png);
  for (int y = 0; y < bitmap.Height(); ++y) {
    std::transform(bitmap.Row(y), bitmap.Row(y) + bitmap.Width(), row.begin(), [](Pixel pixel) {
      const unsigned alpha = Channel(pixel, alphaChannel);
      return alpha == 0 || alpha == 255 ? pixel : ScaleColors(pixel, 255, alpha);
    });
    png_write_row(png, reinterpret_cast<png_const_bytep>(row.data()));
  }
  png_write_end(png, nullptr);
  return true;
}

}  // namespace

Bitmap::Bitmap(int width, int height) {
  if (width <= 0 || height <= 0) return;
  width_ = width;
  height_ = height;
  pixels_.resize(static_cast<size_t>(width) * height);
}

Bitmap Bitmap::Adopt(SDL_Surface* surface) {
  const Surface given(surface);
  if (!given) return {};
  Bitmap bitmap(given->w, given->h);
  const Surface own(SDL_CreateRGBSurfaceWithFormatFrom(bitmap.pixels_.data(), bitmap.width_, bitmap.height_, 32,
                                                       bitmap.width_ * sizeof(Pixel), SDL_PIXELFORMAT_ARGB8888));
  SDL_SetSurfaceBlendMode(given.get(), SDL_BLENDMODE_NONE);
  if (SDL_BlitSurface(given.get(), nullptr, own.get(), nullptr) != 0) return {};
  bitmap.MultiplyByAlpha();
  return bitmap;
}

Result<Bitmap> Bitmap::FromPng(std::string_view bytes) {
  Bitmap bitmap;
  std::string reason;
  const auto fail = [](png_structp file, png_const_charp why) {
    *static_cast<std::string*>(png_get_error_ptr(file)) = why;
    png_longjmp(file, 1);
  };
  png_structp png = png_create_read_struct(PNG_LIBPNG_VER_STRING, &reason, fail, [](png_structp, png_const_charp) {});
  png_infop info = png_create_info_struct(png);
  const auto take = [](png_structp file, png_bytep data, size_t size) {
    auto& left = *static_cast<std::string_view*>(png_get_io_ptr(file));
    if (size > left.size()) png_error(file, "it ends too early");
    std::copy_n(left.data(), size, data);
    left.remove_prefix(size);
  };
  png_set_read_fn(png, &bytes, take);
  const bool whole = ReadPng(png, info, bitmap);
  png_destroy_read_struct(&png, &info, nullptr);
  if (!whole) return Fail("a broken picture: {0}", reason);
  bitmap.MultiplyByAlpha();
  return bitmap;
}

void Bitmap::MultiplyByAlpha() {
  for (Pixel& pixel : pixels_) pixel = ScaleColors(pixel, Channel(pixel, alphaChannel), 255);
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
  std::string bytes;
  std::vector<Pixel> row(width_);
  png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
  png_infop info = png_create_info_struct(png);
  const auto append = [](png_structp file, png_bytep data, size_t size) {
    static_cast<std::string*>(png_get_io_ptr(file))->append(reinterpret_cast<const char*>(data), size);
  };
  png_set_write_fn(png, &bytes, append, nullptr);
  const bool whole = WritePng(png, info, *this, row);
  png_destroy_write_struct(&png, &info);
  return whole ? Result<std::string>(std::move(bytes)) : Fail("no PNG of {0} x {1} pixels", width_, height_);
}

}  // namespace vextor
