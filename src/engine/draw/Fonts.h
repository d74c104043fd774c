// The typefaces, opened when their first letter is needed, and the letters drawn from them.
#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/Single.h"
#include "engine/draw/Bitmap.h"

namespace vextor {

/// Which forms of the shared Han characters the system's font shows.
enum class FontRegion { SimplifiedChinese, TraditionalChinese, Korean };

enum class FontWeight { Regular, Bold };

/// A letter in white, to be tinted.
struct Glyph {
  Bitmap pixels;
  Vec2 offset;  ///< of its top left corner from the pen on the base line
};

/// One typeface in one weight. Sizes are pixels to the em.
class Typeface {
 public:
  virtual ~Typeface() = default;
  virtual float Advance(char32_t letter, int size) = 0;
  /// Whether it has a shape of its own for the letter.
  virtual bool Has(char32_t letter) const = 0;

  /// The letter grown by `stroke` pixels on all sides. Valid until the next call.
  virtual const Glyph& Render(char32_t letter, int size, float stroke) = 0;
};

class Fonts : public Single<Fonts> {
 public:
  Fonts();
  ~Fonts();

  /// Texts that ask for `alias` get the asset "Fonts/<name>.ttf" or ".otf". The letters that it lacks, or all if there
  /// is no such asset, come from the system's font in the weight `standIn`.
  void Register(std::string_view alias, std::string_view name, FontWeight standIn = FontWeight::Regular);

  /// The alias for texts that name no font, or an unknown one.
  void SetDefault(std::string_view alias) { default_ = alias; }
  void SetRegion(FontRegion region) { region_ = region; }

  std::shared_ptr<Typeface> Find(std::string_view alias, FontWeight weight);

  /// Frees the drawn letters, and the faces that no text uses.
  void Sweep();

 private:
  class Face;
  struct Registered {
    std::string name;
    FontWeight standIn = FontWeight::Regular;
  };

  std::shared_ptr<Face> Open(const Registered& font, FontWeight weight);

  std::map<std::string, Registered, std::less<>> aliases_;
  std::string default_;
  FontRegion region_ = FontRegion::SimplifiedChinese;
  std::map<std::tuple<std::string, FontWeight, FontWeight, FontRegion>, std::shared_ptr<Face>> faces_;
};

}  // namespace vextor
