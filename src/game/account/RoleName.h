// What a role may be called.
#pragma once

#include <optional>
#include <string>

namespace vextor {

/// 2 to 14 letters (Latin, Chinese, Korean and the scripts between) or digits, and no digit first.
bool IsWellFormedRoleName(std::string_view name);

/// Two or three parts from the table of names, free of masked words; nothing if none turns up.
std::optional<std::string> RandomRoleName();

}  // namespace vextor
