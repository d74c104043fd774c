// Runs the steps of a tutorial, each when the one before has reported its end. No frame passes between two steps, so
// neither a tap nor an event can come between them.
#pragma once

#include <deque>

#include "engine/time/Lifetime.h"
#include "framework/event/EventArgs.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

class GuideSteps {
 public:
  /// In place of those that are running. `finished` follows the last.
  void Start(std::deque<Action> steps, Action finished);
  /// Ends the step that is running, also from within it.
  void GoOn();
  /// Without `finished`. The step's popup goes too.
  void Drop();
  bool Running() const { return bool(finished_); }

  /// The end of the running step, to give away: it counts once, and only for this step.
  Action End() {
    return whileStep.Guard([this] { GoOn(); });
  }
  /// Opens the popup that has been given End(). The step also ends if the popup is swept away without a word.
  void Await(EnforceWindowPage popup, const EventArgs& args);

 private:
  std::deque<Action> waiting_;
  Action finished_;
  std::optional<EnforceWindowPage> popup_;

 public:
  Lifetime whileStep;
};

}  // namespace vextor
