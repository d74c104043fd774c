// The game master's commands, as the console offers them: "AddItem 46001001 999".
#pragma once

#include <functional>
#include <span>
#include <vector>

#include "engine/Result.h"

namespace vextor {

struct GMCommand {
  using Args = std::span<const int64_t>;

  std::string_view name;
  std::string_view parameters;  ///< their names between spaces; all have 32 bits, but those that end in "guid"
  std::string_view help;
  std::function<void(Args)> run;
};

struct GMCommandUI {
  static const std::vector<GMCommand>& Commands();

  /// A name, in any letter case, and its numbers between spaces. Nothing is sent for a line that does not fit.
  [[nodiscard]] static Result<> Run(std::string_view line);

  static void PostGMEvent(const std::string& command);
};

}  // namespace vextor
