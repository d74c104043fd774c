#include "engine/draw/Picture.h"

#include <SDL_image.h>

#include "engine/Owned.h"
#include "engine/draw/PictureHeader.h"

namespace vextor {
namespace {

constexpr size_t sizesKept = 6;

auto Stream(std::string_view bytes) {
  return Owned<SDL_RWops, SDL_RWclose>(SDL_RWFromConstMem(bytes.data(), bytes.size()));
}

}  // namespace

Picture::Picture(Bitmap pixels) : original_(std::move(pixels)), size_(original_.Size()) {}

Picture::Picture(std::string drawing, Bitmap natural) : drawing_(std::move(drawing)), size_(natural.Size()) {
  sized_.push_front(std::move(natural));
}

Result<Picture> Picture::Decode(std::string_view bytes) {
  using Kind = PictureHeader::Kind;
  const auto header = PictureHeader::Read(bytes);
  if (!header) return header.error();
  const auto load = header->kind == Kind::Png    ? IMG_LoadPNG_RW
                    : header->kind == Kind::Jpeg ? IMG_LoadJPG_RW
                                                 : IMG_LoadSVG_RW;
  Bitmap pixels = Bitmap::Adopt(load(Stream(bytes).get()));
  if (pixels.Empty()) return Fail("a broken picture: {0}", SDL_GetError());
  return header->kind == Kind::Drawing ? Picture(std::string(bytes), std::move(pixels)) : Picture(std::move(pixels));
}

const Bitmap& Picture::Pixels(int width, int height) const {
  const auto fits = [&](const Bitmap& bitmap) { return bitmap.Width() == width && bitmap.Height() == height; };
  if (fits(original_)) return original_;
  if (const auto known = std::ranges::find_if(sized_, fits); known != sized_.end()) {
    sized_.splice(sized_.begin(), sized_, known);
    return sized_.front();
  }
  if (sized_.size() == sizesKept) sized_.pop_back();
  if (drawing_.empty()) return sized_.emplace_front(original_.Resized(width, height));

  // The rasteriser keeps the proportions; other ones are squeezed out of the larger scale.
  const bool wider = width * size_.y >= height * size_.x;
  Bitmap drawn = Bitmap::Adopt(IMG_LoadSizedSVG_RW(Stream(drawing_).get(), wider ? width : 0, wider ? 0 : height));
  const bool roundedUp = drawn.Width() + drawn.Height() == width + height + 1;
  if (roundedUp) drawn = drawn.Cropped({0, 0, static_cast<float>(width), static_cast<float>(height)});
  return sized_.emplace_front(fits(drawn) ? std::move(drawn) : drawn.Resized(width, height));
}

SharedPicture Pictures::Find(std::string_view path) {
  AssetCache<Picture>& cache = Instance().cache_;
  constexpr std::string_view endings[] = {".svg", ".png", ".jpg"};
  if (std::ranges::any_of(endings, [&](auto ending) { return path.ends_with(ending); })) return cache.Find(path);
  for (const std::string_view ending : endings) {
    if (SharedPicture picture = cache.Find(std::string(path).append(ending))) return picture;
  }
  return nullptr;
}

}  // namespace vextor
