// How fast the device draws, for whoever decides whether it can afford an effect.
#pragma once

#include <deque>

#include "engine/Single.h"

namespace vextor {

/// Whole frames a second, measured anew every half second of real time.
class FrameRateMeter {
 public:
  explicit FrameRateMeter(double now) : began_(now) {}

  void CountFrame(double now);
  int Fps() const { return fps_; }

 private:
  double began_;
  int frames_ = 0;
  int fps_ = 0;
};

/// A manager. It keeps the rates of the last half minute.
class FPSCollect : public Single<FPSCollect> {
 public:
  FPSCollect();

  void Update();

  /// Without the best and the worst tenth, so that loading does not count; 0 while there are too few samples.
  float GetDeviceAverageFps() const;
  void CollectDeviceFps();

  int Fps() const { return meter_.Fps(); }

 private:
  FrameRateMeter meter_;
  double nextSample_;
  std::deque<int> samples_;  // the newest last
};

}  // namespace vextor
