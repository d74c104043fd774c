#include "game/common/ShownLine.h"

#include <algorithm>

#include "engine/Utf8.h"
#include "engine/draw/RichText.h"

namespace vextor {

namespace {

constexpr int mostUnits = 300;

}  // namespace

std::string ShownLine(std::string_view text) {
  const std::string_view kept = CutToUtf16Length(text, mostUnits);
  std::u32string letters = ToCodePoints(kept);
  std::ranges::replace_if(
      letters, [](char32_t letter) { return letter < U' '; }, U' ');
  if (kept.size() < text.size()) letters += U'…';
  return EscapeTags(ToUtf8(letters));
}

std::string KeptLine(std::string_view text) {
  constexpr int oneMoreLetter = 2;  // so that the line still shows that it has been cut
  return std::string(CutToUtf16Length(text, mostUnits + oneMoreLetter));
}

}  // namespace vextor
