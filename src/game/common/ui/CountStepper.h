// A count between two limits, with buttons for less, more and the most. A window keeps it as a member.
//
//   stepper_.Bind(ui, "buyNum");
//   stepper_.changed = [this] { ShowCost(); };
//   stepper_.Reset(1, affordable);
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class CountStepper {
 public:
  enum class Step { Less, More };

  CountStepper() = default;
  CountStepper(const CountStepper&) = delete;

  /// Takes the panel's "reduceButton" and "addButton", its "MaxButton" if it has one, and its text of that name.
  void Bind(const Node& panel, std::string_view countText);

  /// The count never falls below `least`, even if `most` does. Neither calls `changed`.
  void Reset(int least, int most) { Reset(least, most, least); }
  void Reset(int least, int most, int count);

  int Count() const { return count_; }

  Action changed;                     ///< the player has changed the count
  std::function<void(Step)> refused;  ///< the player has asked for a count beyond the limits

 private:
  void Take(Step step, int64_t wanted);

  Node text_;
  int least_ = 1, most_ = 1, count_ = 1;
};

}  // namespace vextor
