// What a window, a mode or a manager has under way. All of it ends with the owner, so nothing wakes up in the dead.
#pragma once

#include <concepts>

#include "engine/time/Routine.h"

namespace vextor {

/// Expires when its lifetime ends.
using LifeToken = std::weak_ptr<const void>;

class Lifetime;

/// The routine that an owner has running for one purpose. Dropping the handle does not stop it.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::weak_ptr<RunningRoutine> routine) : routine_(std::move(routine)) {}

  RoutineHandle(RoutineHandle&&) = default;
  /// It holds one at a time: whatever takes its place ends the one before.
  RoutineHandle& operator=(RoutineHandle&& next);
  /// Runs the routine in `life`, once the one before has ended.
  void Restart(Lifetime& life, Routine routine);

  void Stop() const;
  bool Running() const;

 private:
  std::weak_ptr<RunningRoutine> routine_;
};

/// Calls `action` after so many seconds.
Routine Delayed(double seconds, Action action, TimeBase base = TimeBase::Game);

/// Declare it as the owner's last member, so that it ends before anything that its routines use.
class Lifetime {
 public:
  Lifetime();
  Lifetime(const Lifetime&) = delete;
  Lifetime& operator=(const Lifetime&) = delete;
  ~Lifetime();

  /// Runs the routine at once, up to its first wait.
  RoutineHandle Run(Routine routine) { return Start(std::move(routine).Launch()); }

  /// The same for a lambda that is a routine; its captures stay valid throughout.
  template <std::invocable Body>
  RoutineHandle Run(Body body) {
    auto kept = std::make_shared<Body>(std::move(body));
    return Start((*kept)().Launch(kept));
  }

  RoutineHandle After(double seconds, Action action, TimeBase base = TimeBase::Game) {
    return Run(Delayed(seconds, std::move(action), base));
  }

  void Keep(Subscription subscription);

  /// A callback to give away: it calls `callback` while this lifetime lasts and does nothing afterwards.
  template <class Callback>
  auto Guard(Callback callback) {
    return [token = Token(), callback = std::move(callback)]<class... Args>(Args&&... args) mutable {
      if (!token.expired()) callback(std::forward<Args>(args)...);
    };
  }

  LifeToken Token();

  /// Stops the routines, drops the subscriptions and expires the tokens. What is added afterwards begins a new life.
  void End();

 private:
  RoutineHandle Start(std::shared_ptr<RunningRoutine> routine);

  std::shared_ptr<const void> alive_;
  std::vector<Subscription> subscriptions_;
  std::vector<std::shared_ptr<RunningRoutine>> routines_;
};

}  // namespace vextor
