/*
 * Keeps a count within its limits and its text in step with it. The buttons all go through Take,
 * which either stores the count and calls changed, or leaves it alone and calls refused.
 */
#include "game/common/ui/CountStepper.h"

namespace vextor {

void CountStepper::Bind(const Node& panel, std::string_view countText) {
  text_ = panel[countText].Text(count_);
  // Reckoned in 64 bits, so that a step beyond the range of int is refused instead of overflowing.
  panel["reduceButton"].Click([this] { Take(Step::Less, count_ - int64_t{1}); });
  panel["addButton"].Click([this] { Take(Step::More, count_ + int64_t{1}); });
  panel.Find("MaxButton").Click([this] { Take(Step::More, most_); });
}

void CountStepper::Reset(int least, int most, int count) {
  least_ = least;
  // Reset(1, 0) thus gives the limits 1 and 1, which std::clamp needs in order.
  most_ = std::max(least, most);
  count_ = std::clamp(count, least_, most_);
  text_.Text(count_);
}

void CountStepper::Take(Step step, int64_t wanted) {
  // Asking for the most when it is already reached also counts as refused.
  if (wanted < least_ || wanted > most_ || wanted == count_) {
    if (refused) refused(step);
    return;
  }
  count_ = static_cast<int>(wanted);
  text_.Text(count_);
  if (changed) changed();
}

}  // namespace vextor
