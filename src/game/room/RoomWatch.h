// Notices a room server that falls silent although the battle has to go on by itself. It may have forgotten the room,
// and answer its heart beats all the same.
#pragma once

#include "engine/Single.h"
#include "engine/time/Lifetime.h"

namespace vextor {

class RoomWatch : public Single<RoomWatch> {
 public:
  RoomWatch();

  /// The room is to go on within so many seconds. If it is long overdue, the player is asked to reconnect.
  void AwaitRoom(double seconds = 0);
  void Stop() { waiting_.Stop(); }
  bool Awaiting() const { return waiting_.Running(); }

  /// The player has turned away from the room to a page of the city, and its words do not concern them.
  bool IsLeft() const;
  bool turnedAway = false;

 private:
  Routine WatchField();

  bool loaded_ = false;  // the battle has loaded and has not started
  double silence_ = 0;   // seconds that the field has lain bare since the room or the connection was last heard of
  RoutineHandle waiting_;
  Lifetime battle_, life_;
};

}  // namespace vextor
