#include "game/debug/FPSCollect.h"

#include <algorithm>
#include <numeric>

#include "engine/time/Loop.h"

namespace vextor {

void FrameRateMeter::CountFrame(double now) {
  constexpr double period = 0.5;
  ++frames_;
  if (now - began_ < period) return;
  fps_ = static_cast<int>(frames_ / (now - began_));
  frames_ = 0;
  began_ = now;
}

FPSCollect::FPSCollect() : meter_(Time::Now(TimeBase::Real)) {
  constexpr double startUp = 5;
  nextSample_ = Time::Now(TimeBase::Real) + startUp;
}

void FPSCollect::Update() {
  constexpr double interval = 0.3;
  const double now = Time::Now(TimeBase::Real);
  meter_.CountFrame(now);
  if (now < nextSample_) return;
  nextSample_ = std::max(nextSample_ + interval, now);
  CollectDeviceFps();
}

void FPSCollect::CollectDeviceFps() {
  constexpr size_t kept = 100;
  if (samples_.size() == kept) samples_.pop_front();
  samples_.push_back(meter_.Fps());
}

float FPSCollect::GetDeviceAverageFps() const {
  constexpr int best = 9, worst = 11;
  const int counted = std::ssize(samples_) - best - worst;
  if (counted <= 0) return 0;
  std::vector<int> sorted(samples_.begin(), samples_.end());
  std::ranges::sort(sorted);
  return std::accumulate(sorted.begin() + worst, sorted.end() - best, 0.f) / counted;
}

}  // namespace vextor
