#include "engine/time/Routine.h"

#include <utility>

namespace vextor {

RunningRoutine::RunningRoutine(std::coroutine_handle<> outermost, std::shared_ptr<void> body)
    : body_(std::move(body)), outermost_(outermost), innermost_(outermost) {}

RunningRoutine::~RunningRoutine() { Stop(); }

void RunningRoutine::Resume() {
  const auto self = shared_from_this();  // the routine may end its own owner
  waiting_.End();
  executing_ = true;
  innermost_.resume();
  executing_ = false;
  if (stopped_ || outermost_.done()) Stop();
}

void RunningRoutine::Stop() {
  stopped_ = true;
  if (executing_) return;
  waiting_.End();
  if (outermost_) std::exchange(outermost_, {}).destroy();
  body_.reset();
}

void RunningRoutine::Suspend(std::coroutine_handle<> innermost, FrameStep step, std::function<bool()> ready) {
  innermost_ = innermost;
  waiting_ = Loop::Instance().On(step, [this, ready = std::move(ready)] {
    if (ready()) Resume();
  });
}

Routine::Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}

Routine::~Routine() {
  if (handle_) handle_.destroy();
}

std::shared_ptr<RunningRoutine> Routine::Launch(std::shared_ptr<void> body) && {
  auto running = std::make_shared<RunningRoutine>(handle_, std::move(body));
  std::exchange(handle_, {}).promise().running = running.get();
  return running;
}

Routine::Handle Routine::await_suspend(Handle caller) const {
  handle_.promise().running = caller.promise().running;
  handle_.promise().caller = caller;
  return handle_;
}

Wait Seconds(double seconds, TimeBase base) {
  constexpr double rounding = 1e-6;  // thirty frames of 1/60 s are half a second
  return Until([base, due = Time::Now(base) + seconds - rounding, frame = Time::Frame()] {
    return Time::Frame() > frame && Time::Now(base) >= due;
  });
}

Wait NextFrame() { return Seconds(0); }

Wait EndOfFrame() {
  // Asked for at the end of a frame, it means the end of the next one.
  const int64_t earliest = Time::Frame() + (Loop::Instance().CurrentStep() == FrameStep::End ? 1 : 0);
  return {FrameStep::End, [earliest] { return Time::Frame() >= earliest; }};
}

Wait Until(std::function<bool()> test) { return {FrameStep::Routines, std::move(test)}; }

}  // namespace vextor
