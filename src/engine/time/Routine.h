// What waits is a coroutine that returns Routine. A Lifetime runs it, and it ends with that lifetime.
//
//   Routine Intro() {
//     co_await Seconds(0.3f);
//     co_await OtherRoutine();
//   }
//
// Take parameters by value: references dangle after the first wait. g++ 12 destroys some temporaries of a co_await
// expression twice (aggregates and lambdas that own memory): give those a name first.
#pragma once

#include <coroutine>

#include "engine/time/Loop.h"

namespace vextor {

/// A routine that has been started, with all the routines that it is waiting for.
class RunningRoutine : public std::enable_shared_from_this<RunningRoutine> {
 public:
  /// `body` is the callable that the routine came from, kept because a lambda's captures live in it.
  RunningRoutine(std::coroutine_handle<> outermost, std::shared_ptr<void> body);
  ~RunningRoutine();

  void Resume();

  /// A routine that stops itself runs on to its next wait.
  void Stop();
  bool Running() const { return !stopped_; }

  void Suspend(std::coroutine_handle<> innermost, FrameStep step, std::function<bool()> ready);

 private:
  std::shared_ptr<void> body_;
  std::coroutine_handle<> outermost_, innermost_;
  Subscription waiting_;
  bool executing_ = false, stopped_ = false;
};

class [[nodiscard]] Routine {
 public:
  struct promise_type {
    struct BackToCaller : std::suspend_always {
      std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> ended) const noexcept {
        const promise_type& promise = ended.promise();
        return promise.caller && promise.running->Running() ? promise.caller : std::noop_coroutine();
      }
    };

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() const noexcept { return {}; }
    BackToCaller final_suspend() const noexcept { return {}; }
    void return_void() const {}
    [[noreturn]] void unhandled_exception() const noexcept { std::terminate(); }

    RunningRoutine* running = nullptr;
    std::coroutine_handle<> caller;
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept;
  ~Routine();

  /// Hands the routine over to be resumed. It lives as long as the result is kept; Lifetime::Run does both.
  std::shared_ptr<RunningRoutine> Launch(std::shared_ptr<void> body = {}) &&;

  bool await_ready() const { return false; }
  Handle await_suspend(Handle caller) const;
  void await_resume() const {}

 private:
  explicit Routine(Handle handle) : handle_(handle) {}

  Handle handle_;
};

/// Something to co_await: the routine goes on at the first `step` of the loop at which `ready` holds.
class [[nodiscard]] Wait {
 public:
  Wait(FrameStep step, std::function<bool()> ready) : step_(step), ready_(std::move(ready)) {}

  bool await_ready() const { return step_ == FrameStep::Routines && ready_(); }
  void await_suspend(Routine::Handle waiter) { waiter.promise().running->Suspend(waiter, step_, std::move(ready_)); }
  void await_resume() const {}

 private:
  FrameStep step_;
  std::function<bool()> ready_;
};

/// Waits at least until the next frame, even for no time at all.
Wait Seconds(double seconds, TimeBase base = TimeBase::Game);
Wait NextFrame();
Wait EndOfFrame();

/// Does not wait when `test` holds already.
Wait Until(std::function<bool()> test);

}  // namespace vextor
