#include "framework/time/TimeOfDay.h"

#include <cstdio>
#include <string>

namespace vextor {

std::optional<std::chrono::seconds> ParseTimeOfDay(std::string_view text) {
  using namespace std::chrono_literals;
  unsigned hour = 0, minute = 0, second = 0;
  const int read = std::sscanf(std::string(text).c_str(), "%2u:%2u:%2u", &hour, &minute, &second);
  if (read < 2 || hour > 24 || minute > 59 || second > 59) return std::nullopt;
  return hour * 1h + minute * 1min + second * 1s;
}

}  // namespace vextor
