// The frame loop and the only clock of the client. With simulated time, ten seconds of game take milliseconds.
#pragma once

#include <array>
#include <cstdint>
#include <optional>

#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

/// The steps of a frame in their order. Before them, what other threads have handed over is run.
enum class FrameStep {
  Input,
  Fixed,  ///< once for every Loop::fixedStep of game time: not in every frame, and in some more than once
  Update,
  Routines,
  Tweens,
  Late,
  Draw,
  End,
};

enum class Pace {
  Real,       ///< frames follow the device's clock
  Simulated,  ///< time passes only when Step or Advance is called
};

/// Game time follows the time scale; real time does not.
enum class TimeBase { Game, Real };

class Loop : public Single<Loop> {
 public:
  static constexpr double fixedStep = 0.02;
  static constexpr double simulatedFrame = 1.0 / 60;

  explicit Loop(Pace pace);
  ~Loop();

  Subscription On(FrameStep step, Action listener);

  /// One frame, `seconds` of real time after the one before.
  void Step(double seconds);

  /// Frames at the device's pace until Quit is called.
  void Run();
  void Quit() { quitting_ = true; }
  bool Quitting() const { return quitting_; }

  /// Frames for `seconds` of real time. Background work takes no simulated time: each frame waits for it.
  void Advance(double seconds);

  /// Frames until `done` holds, for at most `seconds`; tells whether it came to hold.
  bool AdvanceUntil(const std::function<bool()>& done, double seconds = 30);

  /// The one way from other threads to the main thread: `action` runs there at the start of the next frame.
  void Post(Action action);

  /// Runs `work` on one of a few other threads, then what it returns on the main thread. The loop's end waits for it.
  void InBackground(std::function<Action()> work);

  /// Blocks until all such work has ended.
  void AwaitBackground();

  bool Simulated() const { return pace_ == Pace::Simulated; }
  FrameStep CurrentStep() const { return step_; }

  /// Frames a second that Run aims at; 0 or less means the default.
  int targetFrameRate = 60;
  float timeScale = 1;

 private:
  friend struct Time;
  struct Inbox;

  void Emit(FrameStep step);
  void AwaitFrame();
  void SimulateFrame();

  Pace pace_;
  FrameStep step_ = FrameStep::End;
  std::array<Signal<>, static_cast<size_t>(FrameStep::End) + 1> steps_;
  std::unique_ptr<Inbox> inbox_;
  double now_ = 0, realNow_ = 0, delta_ = 0, realDelta_ = 0, fixedBacklog_ = 0;
  double utcAtStart_ = 1'767'585'600;  // of simulated time: Monday 2026-01-05 04:00 UTC
  std::optional<double> lastFrame_;    // at the device's pace
  int64_t frame_ = 0;
  bool quitting_ = false;
};

/// The readings of the loop's clock, in seconds. They stand still during a frame.
struct Time {
  /// Real time goes on while the device sleeps.
  static double Now(TimeBase base = TimeBase::Game);
  /// By how much the frame moves what is going on. After a sleep that is a second at most, so that nobody misses a
  /// movie.
  static float Delta(TimeBase base = TimeBase::Game);
  static int64_t Frame();

  /// The device's calendar clock: seconds since 1970.
  static double Utc();
};

}  // namespace vextor
