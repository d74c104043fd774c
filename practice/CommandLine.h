// What ./run does with its options.
#pragma once

#include <iosfwd>
#include <span>
#include <string_view>

namespace vextor::practice {

enum class ExitStatus { Done = 0, PlayFailed = 1, CannotStart = 2 };

/// `args` are the words after the program's name. Progress goes to `out`, what went wrong to `errors`.
ExitStatus RunCommandLine(std::span<const std::string_view> args, std::ostream& out, std::ostream& errors);

}  // namespace vextor::practice
