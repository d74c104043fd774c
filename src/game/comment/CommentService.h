// The web service that keeps what players have written on heroes and stories. Each answer is one JSON object a line.
#pragma once

#include <optional>

#include "engine/Json.h"
#include "engine/Text.h"
#include "engine/time/Routine.h"

namespace vextor {

/// Asks the service of the login for the path in that constant, with `id` in place of its "{0}". `done` is called
/// with the answer, or with nothing if there is no service or the request has failed.
Routine AskCommentService(std::string pathConstant, int id, std::function<void(std::optional<std::string>)> done);

/// Without the lines that cannot be read or have no end, and without those after the first thousands: an empty one
/// takes two bytes of the answer and a hundred times as many here.
template <class Line>
std::vector<Line> ReadJsonLines(std::string_view body) {
  constexpr size_t mostLines = 20'000, longestLine = 64 << 10;
  std::vector<Line> lines;
  while (!body.empty() && lines.size() < mostLines) {
    const std::string_view text = body.substr(0, body.find('\n'));
    body.remove_prefix(std::min(text.size() + 1, body.size()));
    if (text.size() > longestLine || !Trim(text).starts_with('{')) continue;
    if (auto line = FromJson<Line>(text)) lines.push_back(std::move(*line));
  }
  return lines;
}

/// When something was last downloaded; at first never.
class DownloadAge {
 public:
  void Renew() { at_ = Time::Utc(); }
  bool YoungerThan(int minutes) const { return at_ && Time::Utc() - *at_ < minutes * 60.0; }

 private:
  std::optional<double> at_;
};

}  // namespace vextor
