// What players may write. The Korean edition has no forbidden words.
#pragma once

#include <string_view>

namespace vextor {

bool HasForbiddenWord(std::string_view text);

}  // namespace vextor
