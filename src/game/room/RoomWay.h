// The player's way from the city into the room of a battle, and back: where they are on it, which room it is, the page
// that they have left for it, and how long the room has been silent.
//
// Nobody is called away from a battle or from the shooter, nor from the way there. The city asks those players whether
// they return to their room, as it shows.
#pragma once

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "game/common/GuideState.h"
#include "game/room/MultiTeamArgs.h"
#include "game/room/RoomMessages.h"

namespace vextor {

class RoomWay : public Single<RoomWay> {
 public:
  enum class Phase {
    Free,      ///< on a page of the city with a way on
    Entering,  ///< that page is left: heroes are being chosen, or the battle is about to begin
    Away,      ///< in a battle or the shooter, or between two modes
  };
  static Phase Now();

  RoomWay();

  // What the game server has granted. Each does nothing, and is false, for a player who is away.

  /// A battle in the client's own library.
  bool LeaveCity();
  bool EnterBattle(int64_t room, int server);
  /// A match. Its choice of heroes opens at OnPVPMatchSuccess.
  bool EnterMatch(int64_t room, int server);
  /// A team's battle, for which its players choose their heroes together.
  bool EnterHeroChoice(MultiTeamArgs choice, const std::vector<BattlePlayerInfo>& players = {});
  /// A room that leads on by itself. The page stays until then.
  bool EnterRoom(int64_t room, int server);

  // Back into a room after a cut.

  bool ReturnToMatch(int64_t room);
  /// Also out of its battle, which is still on the screen.
  void ReturnToRoom(int64_t room, int server);
  /// Whether its refusal, which may not name it, concerns the player.
  bool IsRefusedBy(int64_t room) const;

  /// A room begins its battle, also for those who have turned away from it. False if they are held elsewhere.
  bool BeginBattle(int64_t room);

  /// The player went there last, and has not turned away.
  bool LedTo(int64_t room) const { return room_ == room; }

  /// They go there no longer.
  void TurnAway();
  /// The same for whoever has left a page for it: leads back there, or to the city. False if the player has not.
  bool TurnBack();

 private:
  void SetPageAside() const;
  Routine ShowMatch() const;

  // The room's silence.
  enum class Begins { AtOnce, WithChoice };
  void Await(int64_t room, Begins begins);
  void AwaitWord(double seconds = 0);
  void HearOfChoice(const GameMessage_RCUpdateSelectHeroInfoRET& choice);
  Routine WatchField();

  int64_t room_ = 0;
  int64_t askedBack_ = 0;      // the room that was last asked to take the player back
  bool choosesFirst_ = false;  // heroes, before the battle there begins
  bool timeIsUp_ = false;      // for that choice
  bool loaded_ = false;        // the battle has loaded and has not started
  double silence_ = 0;         // seconds that the field has lain bare since it was last heard of
  RoutineHandle waiting_;
  Lifetime battle_, life_;
};

inline RoomWay& Way() { return RoomWay::Instance(); }

/// For whoever shows something because of a message: whether it may come up now. An answer that does not find the
/// player free has come too late.
inline bool FreeInCity() { return RoomWay::Now() == RoomWay::Phase::Free; }

/// The same for what another player offers. It waits until then, and no lesson is lost for it.
inline bool FreeForOthers() { return FreeInCity() && !IsGuideState(); }

}  // namespace vextor
