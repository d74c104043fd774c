#include "game/secretarea/ui/room/SecondsLabel.h"

#include "engine/time/Loop.h"

namespace vextor {

void SecondsLabel::Start(const Node& text, double seconds) {
  constexpr double longest = std::numeric_limits<int32_t>::max();
  counting_.End();
  end_ = Time::Now(TimeBase::Real) + (seconds > 0 ? std::min(seconds, longest) : 0);
  counting_.Run(Count(text));
}

void SecondsLabel::Stop(const Node& text) {
  counting_.End();
  end_ = 0;
  text.Text("");
}

double SecondsLabel::Left() const { return std::max(end_ - Time::Now(TimeBase::Real), 0.0); }

Routine SecondsLabel::Count(Node text) const {
  constexpr double rounding = 1e-6;  // a count from 60 begins with 60
  for (int64_t shown = -1; shown != 0;) {
    const auto left = static_cast<int64_t>(Left() + rounding);
    if (std::exchange(shown, left) != left) text.Text(left);
    co_await NextFrame();
  }
}

}  // namespace vextor
