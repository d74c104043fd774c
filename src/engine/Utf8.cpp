#include "engine/Utf8.h"

#include <boost/locale/utf.hpp>

#include <iterator>

namespace vextor {
namespace {

using Codec = boost::locale::utf::utf_traits<char>;
constexpr char32_t replacement = 0xFFFD;

}  // namespace

char32_t TakeCodePoint(std::string_view& text) {
  auto next = text.begin();
  const char32_t code = Codec::decode(next, text.end());
  const bool valid = boost::locale::utf::is_valid_codepoint(code);
  text.remove_prefix(valid ? next - text.begin() : 1);
  return valid ? code : replacement;
}

std::u32string ToCodePoints(std::string_view text) {
  std::u32string codePoints;
  while (!text.empty()) codePoints += TakeCodePoint(text);
  return codePoints;
}

std::string ToUtf8(std::u32string_view codePoints) {
  std::string text;
  for (const char32_t code : codePoints) {
    Codec::encode(boost::locale::utf::is_valid_codepoint(code) ? code : replacement, std::back_inserter(text));
  }
  return text;
}

int Utf16Length(std::string_view text) {
  int units = 0;
  while (!text.empty()) units += TakeCodePoint(text) > 0xFFFF ? 2 : 1;
  return units;
}

std::string_view CutToUtf16Length(std::string_view text, int units) {
  if (std::ssize(text) <= units) return text;  // no letter has more units than bytes
  for (std::string_view rest = text; !rest.empty();) {
    const size_t fitting = text.size() - rest.size();
    units -= TakeCodePoint(rest) > 0xFFFF ? 2 : 1;
    if (units < 0) return text.substr(0, fitting);
  }
  return text;
}

}  // namespace vextor
