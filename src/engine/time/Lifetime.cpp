#include "engine/time/Lifetime.h"

#include <utility>

namespace vextor {

RoutineHandle& RoutineHandle::operator=(RoutineHandle&& next) {
  Stop();
  routine_ = std::move(next.routine_);
  return *this;
}

void RoutineHandle::Restart(Lifetime& life, Routine routine) {
  Stop();
  *this = life.Run(std::move(routine));
}

void RoutineHandle::Stop() const {
  if (const auto routine = routine_.lock()) routine->Stop();
}

bool RoutineHandle::Running() const {
  const auto routine = routine_.lock();
  return routine && routine->Running();
}

Routine Delayed(double seconds, Action action, TimeBase base) {
  co_await Seconds(seconds, base);
  action();
}

Lifetime::Lifetime() = default;

Lifetime::~Lifetime() { End(); }

void Lifetime::Keep(Subscription subscription) { subscriptions_.push_back(std::move(subscription)); }

LifeToken Lifetime::Token() {
  if (!alive_) alive_ = std::make_shared<char>();
  return alive_;
}

void Lifetime::End() {
  alive_.reset();
  std::exchange(subscriptions_, {});
  for (const auto& routine : std::exchange(routines_, {})) routine->Stop();
}

RoutineHandle Lifetime::Start(std::shared_ptr<RunningRoutine> routine) {
  std::erase_if(routines_, [](const auto& earlier) { return !earlier->Running(); });
  routines_.push_back(routine);
  routine->Resume();  // may destroy this lifetime
  return RoutineHandle(routine);
}

}  // namespace vextor
