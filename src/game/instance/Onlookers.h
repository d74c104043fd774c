// The heroes who watch a fight of the experience instance, and gain from it. The server knows their places; who sits
// there, only the device.
#pragma once

#include "game/instance/OnlookerEvents.h"
#include "game/team/LevelTeamArgs.h"

namespace vextor {

struct TeamDraft;

/// In the order in which they are shown: those that have been bought come first.
std::vector<ExpHeroPosInfo> WatchSlotsOf(const std::vector<ActivityInstanceBuyTime>& buyinfo);

/// A tap on a closed place: opens it, offers it for sale, or tells from which level on it opens.
void OpenWatchSlot(const ExpHeroPosInfo& slot);

struct Onlookers {
  std::string ObTeamSaveKey() const { return std::to_string(fight.instanceId) + "exp"; }

  /// Reads who watched last, and asks for the places.
  void InitAudience();
  void Save() const;

  bool Watches(int64_t guid) const { return guid != 0 && std::ranges::count(guids, guid) > 0; }
  int OpenPlaces() const { return std::ranges::count(places, ExpStatus::EmptyOpen, &ExpHeroPosInfo::status); }
  bool HasVacancy() const;

  bool AnyFightsIn(const TeamDraft& team) const;
  /// Those whom the player no longer has go, too. Whoever sits behind them moves up.
  void RemoveFightersOf(const TeamDraft& team);

  /// By place, when `guids` have no gaps and take the open places in turn.
  std::vector<int64_t> SeatedInTurn() const;

  /// Remembers both teams, and asks for the fight.
  void Enter(const TeamDraft& team) const;

  LevelTeamArgs fight;
  std::vector<ExpHeroPosInfo> places;
  std::vector<int64_t> guids;  ///< 0 for nobody; there may be fewer than places
};

}  // namespace vextor
