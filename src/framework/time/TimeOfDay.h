// "9:30" and "21:05:15", as tables and servers write them.
#pragma once

#include <chrono>
#include <optional>
#include <string_view>

namespace vextor {

/// From "0:00" to the end of a day, "24:00".
std::optional<std::chrono::seconds> ParseTimeOfDay(std::string_view text);

}  // namespace vextor
