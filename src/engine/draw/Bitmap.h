// Pixels in memory.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Result.h"

struct SDL_Surface;

namespace vextor {

/// 0xAARRGGBB, the colours already multiplied by the alpha.
using Pixel = uint32_t;

class Bitmap {
 public:
  Bitmap() = default;

  /// All transparent.
  Bitmap(int width, int height);

  /// Takes over a decoded picture and frees it; null gives an empty bitmap.
  static Bitmap Adopt(SDL_Surface* surface);

  /// Takes no memory but the pixels', which may be 64 MiB; the same holds for Png.
  static Result<Bitmap> FromPng(std::string_view bytes);

  int Width() const { return width_; }
  int Height() const { return height_; }
  Vec2 Size() const { return {static_cast<float>(width_), static_cast<float>(height_)}; }
  bool Empty() const { return pixels_.empty(); }
  Pixel* Row(int y) { return pixels_.data() + static_cast<size_t>(y) * width_; }
  const Pixel* Row(int y) const { return pixels_.data() + static_cast<size_t>(y) * width_; }
  Color At(int x, int y) const;
  bool operator==(const Bitmap&) const = default;

  /// The part of `area` that lies inside.
  Bitmap Cropped(Rect area) const;

  /// Smoothly enlarged or reduced.
  Bitmap Resized(int width, int height) const;

  /// The bytes of a PNG file.
  Result<std::string> Png() const;

 private:
  /// As files and decoders have them, the colours are not multiplied yet.
  void MultiplyByAlpha();

  int width_ = 0, height_ = 0;
  std::vector<Pixel> pixels_;
};

}  // namespace vextor
