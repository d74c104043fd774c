#include "game/tutorial/GuideSteps.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void GuideSteps::Start(std::deque<Action> steps, Action finished) {
  Drop();
  waiting_ = std::move(steps);
  finished_ = std::move(finished);
  GoOn();
}

void GuideSteps::GoOn() {
  if (!Running()) return;
  whileStep.End();
  popup_.reset();
  if (waiting_.empty()) return std::exchange(finished_, nullptr)();
  const Action step = std::move(waiting_.front());
  waiting_.pop_front();
  step();
}

void GuideSteps::Drop() {
  whileStep.End();
  waiting_.clear();
  finished_ = nullptr;
  if (const auto popup = std::exchange(popup_, {})) Windows().CloseEnforceWindow(*popup);
}

void GuideSteps::Await(EnforceWindowPage popup, const EventArgs& args) {
  popup_ = popup;
  whileStep.Run([this, popup]() -> Routine {
    do {
      co_await NextFrame();
    } while (Windows().IsEnforceWindowOpen(popup));
    GoOn();
  });
  Windows().OpenEnforceWindow(popup, args);
}

}  // namespace vextor
