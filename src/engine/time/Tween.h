// Values that glide: Animate(0.5f, 1.f, 0.8f, setAlpha).While(life.Token()).Then(done).
#pragma once

#include <optional>

#include "engine/Geometry.h"
#include "engine/time/Lifetime.h"

namespace vextor {

enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutSine, OutBack, InExpo };

/// How far a motion has come after the share `t` of its time; 0 at 0 and 1 at 1.
float Eased(Ease ease, float t);

enum class Repeat { FromStart, BackAndForth };

/// A handle: the motion runs on when it is dropped, and a handle without a motion ignores calls.
class Tween {
 public:
  static constexpr int endless = -1;

  Tween() = default;

  const Tween& Delay(float seconds) const;
  const Tween& Loops(int times, Repeat repeat = Repeat::FromStart) const;
  const Tween& RealTime() const;

  /// Called once at the end, unless the motion is killed.
  const Tween& Then(Action done) const;

  /// The motion is killed when the token expires.
  const Tween& While(LifeToken owner) const;

  void Kill() const;

  /// Jumps to the end and reports it.
  void Finish() const;
  bool Running() const;

 private:
  friend class Tweens;
  struct Motion;

  explicit Tween(std::weak_ptr<Motion> motion) : motion_(std::move(motion)) {}
  const Tween& Change(const std::function<void(Motion&)>& change) const;

  std::weak_ptr<Motion> motion_;
};

/// Moves all tweens once a frame.
class Tweens : public Single<Tweens> {
 public:
  Tweens();

  /// From the next frame on, `step` is given the eased progress, last of all exactly 1.
  Tween Start(float seconds, std::function<void(float)> step, Ease ease);
  void KillAll();

 private:
  void Update();

  std::vector<std::shared_ptr<Tween::Motion>> motions_;
  Subscription frame_;
};

/// Calls `set` with the values between `from` and `to`: numbers, points or colours.
template <class T, std::invocable<T> Set>
Tween Animate(T from, T to, float seconds, Set set, Ease ease = Ease::OutQuad) {
  return Tweens::Instance().Start(
      seconds, [from, to, set = std::move(set)](float t) mutable { set(Lerp(from, to, t)); }, ease);
}

}  // namespace vextor
