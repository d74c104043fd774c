// Knows the room that the player is on the way into, and notices when a room falls silent although it has to go on by
// itself. Its server may have forgotten it, and answer the heart beats all the same.
#pragma once

#include "engine/Single.h"
#include "engine/time/Lifetime.h"

namespace vextor {

class RoomWatch : public Single<RoomWatch> {
 public:
  RoomWatch();

  /// The player is on the way into that room, or back into it. If it stays silent for long, they are asked to
  /// reconnect.
  void AwaitRoom(int64_t room);
  /// They go there no longer.
  void TurnAway();
  bool TurnedAway() const { return room_ == 0; }

  /// The player went there last, and has not turned away.
  bool LedTo(int64_t room) const { return room_ == room; }

  int64_t askedBack = 0;  ///< the room that was last asked to take the player back; a refusal may not name it

 private:
  /// The room is to go on by itself within so many seconds.
  void Await(double seconds = 0);
  Routine WatchField();

  int64_t room_ = 0;
  bool timeIsUp_ = false;  // for the choice of heroes there
  bool loaded_ = false;    // the battle has loaded and has not started
  double silence_ = 0;     // seconds that the field has lain bare since the room or the connection was last heard of
  RoutineHandle waiting_;
  Lifetime battle_, life_;
};

}  // namespace vextor
