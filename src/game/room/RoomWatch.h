// Notices a room server that falls silent although the battle has to go on by itself. It may have forgotten the room,
// and answer its heart beats all the same.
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
  /// 0 after they have turned away.
  int64_t Room() const { return room_; }
  bool Awaiting() const { return waiting_.Running(); }

  int64_t askedBack = 0;  ///< the room that was last asked to take the player back; a refusal may not name it

 private:
  /// The room is to go on by itself within so many seconds.
  void Await(double seconds = 0);
  Routine WatchField();

  int64_t room_ = 0;
  bool loaded_ = false;  // the battle has loaded and has not started
  double silence_ = 0;   // seconds that the field has lain bare since the room or the connection was last heard of
  RoutineHandle waiting_;
  Lifetime battle_, life_;
};

}  // namespace vextor
