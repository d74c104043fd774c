#include "engine/draw/Paint.h"

#include <charconv>

namespace vextor {

std::optional<Color> ParseColor(std::string_view text) {
  const bool withAlpha = text.size() == std::size("RRGGBBAA");
  unsigned bits = 0;
  if (!text.starts_with('#') || (text.size() != std::size("RRGGBB") && !withAlpha) ||
      std::from_chars(text.begin() + 1, text.end(), bits, 16).ptr != text.end()) {
    return std::nullopt;
  }
  return withAlpha ? Color::Rgb(bits >> 8, (bits & 0xFF) / 255.f) : Color::Rgb(bits);
}

Rect Paint::Reach(Rect rect) const {
  return shadow.color.a > 0 ? rect.Union(rect.Moved(shadow.offset).Grown(shadow.blur)) : rect;
}

}  // namespace vextor
