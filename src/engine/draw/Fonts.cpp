#include "engine/draw/Fonts.h"

#include <SDL_ttf.h>

#include <unordered_map>

#include "engine/LogSystem.h"
#include "engine/Owned.h"
#include "engine/files/Assets.h"

namespace vextor {
namespace {

/// A face forgets its drawn letters when they hold more pixels than this.
constexpr size_t glyphPixelsKept = 2'000'000;

/// Debian's, then Android's, which has one weight only.
TTF_Font* OpenSystemFont(FontWeight weight, FontRegion region) {
  const long face = region == FontRegion::Korean ? 1 : region == FontRegion::SimplifiedChinese ? 2 : 3;
  for (const char* name : {weight == FontWeight::Bold ? "Bold" : "Regular", "Regular"}) {
    for (const char* folder : {"/usr/share/fonts/opentype/noto", "/system/fonts"}) {
      if (TTF_Font* font = TTF_OpenFontIndex(Format("{0}/NotoSansCJK-{1}.ttc", folder, name).c_str(), 1, face)) {
        return font;
      }
    }
  }
  LogSystem::Error("The system has no Noto Sans CJK font; texts need a font among the assets");
  return nullptr;
}

/// Cuts away the empty rim of the line-high strip in which a letter is rendered.
Glyph Trimmed(const Bitmap& strip, Vec2 offset) {
  Rect inked;
  for (int y = 0; y < strip.Height(); ++y) {
    for (int x = 0; x < strip.Width(); ++x) {
      if (strip.Row(y)[x] != 0) inked = inked.Union({static_cast<float>(x), static_cast<float>(y), 1, 1});
    }
  }
  return {strip.Cropped(inked), offset + inked.Position()};
}

/// Stamps a disc on every pixel of the letter. Those deep inside it need none: their neighbours' discs cover theirs.
Glyph Grown(const Glyph& glyph, float radius) {
  const Bitmap& thin = glyph.pixels;
  const int rim = std::ceil(radius), side = 2 * rim + 1;
  std::vector<Pixel> disc;
  for (int i = 0; i < side * side; ++i)
    disc.push_back(std::clamp<float>(radius + 1 - std::hypot(i % side - rim, i / side - rim), 0, 1) * 256);
  const auto solid = [&](int x, int y) {
    return x >= 0 && y >= 0 && x < thin.Width() && y < thin.Height() && thin.Row(y)[x] >> 24 == 0xFF;
  };

  Glyph grown{{thin.Width() + 2 * rim, thin.Height() + 2 * rim}, glyph.offset - Vec2{1, 1} * rim};
  for (int y = 0; y < thin.Height(); ++y) {
    for (int x = 0; x < thin.Width(); ++x) {
      const Pixel alpha = thin.Row(y)[x] >> 24;
      if (alpha == 0xFF && solid(x - 1, y) && solid(x + 1, y) && solid(x, y - 1) && solid(x, y + 1)) {
        grown.pixels.Row(y + rim)[x + rim] = 0xFFFFFFFF;
        continue;
      }
      for (int down = 0; down < side && alpha > 0; ++down) {
        Pixel* const row = grown.pixels.Row(y + down) + x;
        const Pixel* const shares = &disc[down * side];
        for (int across = 0; across < side; ++across)
          row[across] = std::max(row[across], (alpha * shares[across] >> 8) * 0x01010101);
      }
    }
  }
  return grown;
}

/// The font library counts its users.
struct FontLibrary {
  FontLibrary() { TTF_Init(); }
  FontLibrary(const FontLibrary&) = delete;
  ~FontLibrary() { TTF_Quit(); }
};

}  // namespace

class Fonts::Face : public Typeface {
 public:
  Face(FontWeight weight, FontRegion region) { Adopt(OpenSystemFont(weight, region)); }

  Face(std::string file, FontWeight weight, std::shared_ptr<Face> standIn)
      : file_(std::move(file)), standIn_(std::move(standIn)) {
    Adopt(TTF_OpenFontRW(SDL_RWFromConstMem(file_.data(), file_.size()), SDL_TRUE, 1));
    if (font_ && weight == FontWeight::Bold) TTF_SetFontStyle(font_.get(), TTF_STYLE_BOLD);
  }

  bool Readable() const { return font_ != nullptr; }

  bool Has(char32_t letter) const override { return Lacks(letter) ? standIn_->Has(letter) : !font_ || Draws(letter); }

  float Advance(char32_t letter, int size) override {
    constexpr size_t advancesKept = 100'000;
    const uint64_t key = KeyOf(letter, size, 0);
    if (const auto known = advances_.find(key); known != advances_.end()) return known->second;
    const int width = Measure(letter, size);
    if (advances_.size() > advancesKept) advances_.clear();
    return advances_[key] = width;
  }

  const Glyph& Render(char32_t letter, int size, float stroke) override {
    const uint64_t key = KeyOf(letter, size, stroke);
    if (const auto known = glyphs_.find(key); known != glyphs_.end()) return known->second;
    if (Lacks(letter)) return standIn_->Render(letter, size, stroke);
    Glyph glyph = stroke > 0 ? Grown(Render(letter, size, 0), std::round(stroke * strokeSteps) / strokeSteps)
                             : Rasterise(letter, size);
    if (glyphPixels_ > glyphPixelsKept) ForgetGlyphs();
    glyphPixels_ += glyph.pixels.Width() * glyph.pixels.Height();
    return glyphs_[key] = std::move(glyph);
  }

  void ForgetGlyphs() {
    glyphs_.clear();
    glyphPixels_ = 0;
  }

 private:
  static constexpr float strokeSteps = 4;  // to the pixel

  static uint64_t KeyOf(char32_t letter, uint64_t size, float stroke) {
    return static_cast<uint64_t>(std::lround(stroke * strokeSteps)) << 48 | size << 32 | letter;
  }

  void Adopt(TTF_Font* font) {
    font_.reset(font);
    if (font) TTF_SetFontHinting(font, TTF_HINTING_LIGHT);
  }

  bool Draws(char32_t letter) const { return font_ && TTF_GlyphIsProvided32(font_.get(), letter); }
  bool Lacks(char32_t letter) const { return standIn_ && !Draws(letter); }

  int Measure(char32_t letter, int size) {
    if (Lacks(letter)) return standIn_->Advance(letter, size);
    // Chinese characters are all as wide as the simplest: there are too many to measure each.
    constexpr char32_t one = U'一';
    const bool chinese = (letter >= 0x3400 && letter < 0xA000) || (letter >= 0x2'0000 && letter < 0x4'0000);
    if (chinese && letter != one && Draws(letter) && Draws(one)) return Advance(one, size);
    int width = size / 2;
    if (font_) TTF_GlyphMetrics32(At(size), letter, nullptr, nullptr, nullptr, nullptr, &width);
    return width;
  }

  TTF_Font* At(int size) {
    if (size != size_) TTF_SetFontSize(font_.get(), size_ = size);
    return font_.get();
  }

  Glyph Rasterise(char32_t letter, int size) {
    int left = 0, top = 0;
    if (!font_ || TTF_GlyphMetrics32(At(size), letter, &left, nullptr, nullptr, &top, nullptr) != 0) return {};
    const Vec2 offset{static_cast<float>(std::min(left, 0)),
                      -static_cast<float>(std::max(top, TTF_FontAscent(At(size))))};
    return Trimmed(Bitmap::Adopt(TTF_RenderGlyph32_Blended(At(size), letter, {255, 255, 255, 255})), offset);
  }

  FontLibrary library_;
  std::string file_;  // of an asset; the font reads from it as long as it is open
  std::shared_ptr<Face> standIn_;
  Owned<TTF_Font, TTF_CloseFont> font_;
  int size_ = 0;
  std::unordered_map<uint64_t, int> advances_;
  std::unordered_map<uint64_t, Glyph> glyphs_;
  size_t glyphPixels_ = 0;
};

Fonts::Fonts() = default;

Fonts::~Fonts() = default;

void Fonts::Register(std::string_view alias, std::string_view name, FontWeight standIn) {
  aliases_[std::string(alias)] = {std::string(name), standIn};
}

std::shared_ptr<Typeface> Fonts::Find(std::string_view alias, FontWeight weight) {
  auto font = aliases_.find(alias);
  if (font == aliases_.end()) font = aliases_.find(default_);
  return Open(font == aliases_.end() ? Registered{} : font->second, weight);
}

std::shared_ptr<Fonts::Face> Fonts::Open(const Registered& font, FontWeight weight) {
  std::shared_ptr<Face>& face = faces_[{font.name, font.standIn, weight, region_}];
  if (face) return face;
  if (font.name.empty()) return face = std::make_shared<Face>(weight, region_);

  const auto standIn = Open({}, std::max(weight, font.standIn));
  for (const char* ending : {"ttf", "otf"}) {
    const std::string path = Format("Fonts/{0}.{1}", font.name, ending);
    auto file = Assets::Read(path);
    if (!file) continue;
    face = std::make_shared<Face>(std::move(*file), weight, standIn);
    if (face->Readable()) return face;
    LogSystem::Error("{0}: not a font", path);
  }
  return face = standIn;
}

void Fonts::Sweep() {
  for (const auto& [key, face] : faces_) face->ForgetGlyphs();
  std::erase_if(faces_, [](const auto& entry) { return entry.second.use_count() == 1; });
}

}  // namespace vextor
