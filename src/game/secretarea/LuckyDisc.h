// How the lucky turntable's disc spins up, runs, and comes to rest on a sector. Angles are degrees, and speeds degrees
// in a sixtieth of a second.
#pragma once

#include <functional>
#include <vector>

namespace vextor {

enum class ETableState { Ready, Stop, Acceing, Runing, PreDeceing, Deceing };

class LuckyDisc {
 public:
  struct Tuning {
    /// By the constants. One that would keep the disc from turning is passed over.
    static Tuning Read();

    float acce = 20;                     ///< speed gained in a second
    float acceTime = 0.5f, runTime = 1;  ///< seconds
    float deceRound = 1;                 ///< the higher, the later it slows down
  };

  struct Motion {
    float rotation = 0, target = 0;
    float speed = 0, speedRate = 0;  ///< the rate is speed for each degree that is left
    float counter = 0;               ///< seconds in this state
  };

  /// `sector` is asked once a spin, for the angles between which the result lies; without two, the disc stops at 0.
  LuckyDisc(Tuning tuning, std::function<std::vector<int>()> sector) : tuning(tuning), sector_(std::move(sector)) {}

  /// Acceing begins a spin, from where the disc stands.
  void ChangeState(ETableState state);
  /// Ready, and turned back to 0.
  void Reset();
  /// Tells whether it has come to rest in this step.
  bool Advance(float seconds);

  ETableState State() const { return state_; }
  float Rotation() const { return motion.rotation; }
  float BrakesAt() const;  ///< a turn before the target

  // A script may change these.
  Tuning tuning;
  Motion motion;

 private:
  void Turn(float seconds);
  bool SlowDown(float seconds);

  std::function<std::vector<int>()> sector_;
  ETableState state_ = ETableState::Ready;
};

}  // namespace vextor
