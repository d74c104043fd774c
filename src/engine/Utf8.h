// Between UTF-8, in which all texts travel, and code points.
#pragma once

#include <string>
#include <string_view>

namespace vextor {

/// Takes the first code point off a text that is not empty. A malformed byte reads as U+FFFD.
char32_t TakeCodePoint(std::string_view& text);

std::u32string ToCodePoints(std::string_view text);
std::string ToUtf8(std::u32string_view codePoints);

/// Servers count the length of a text in UTF-16 units, of which a letter above U+FFFF takes two.
int Utf16Length(std::string_view text);
/// As many whole letters from its start as fit.
std::string_view CutToUtf16Length(std::string_view text, int units);

}  // namespace vextor
