// The words that players may not write to others. The Korean edition has none.
#pragma once

#include <string>

namespace vextor {

bool HasForbiddenWord(std::string_view text);

/// For chat and bullet comments; other texts with such a word are refused.
std::string MaskForbiddenWords(std::string_view text);

}  // namespace vextor
