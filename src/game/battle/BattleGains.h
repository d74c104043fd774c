// What a battle has brought, sorted the way that its result shows it.
#pragma once

#include "engine/Capped.h"
#include "game/battle/BattleEndArgs.h"
#include "game/unit/ExperienceCurve.h"

namespace vextor {

struct InBattleCost;

/// The ordinary rewards, or the extra ones.
struct RewardGroup {
  bool HasBox() const { return !items.empty() || !heroes.empty() || !beasts.empty(); }

  std::vector<itemInfo> fixed;  ///< the currencies that always show, also where none was won

  // What comes out of the box.
  std::vector<itemInfo> items;
  std::vector<HeroInfo> heroes;
  std::vector<GodBeastInfo> beasts;  ///< under the ids of their cards
};

struct BattleGains {
  /// A lost battle gives back a part of what it cost to enter.
  BattleGains(const BattleEndArg& outcome, const InBattleCost& cost);

  bool AnyExperience() const;

  RewardGroup normal;
  std::optional<RewardGroup> extra;

  std::vector<expChange> experience;
  std::vector<expChange> onlookers;
  std::vector<expChange> extraExperience;  ///< comes on top of either
};

/// A change of experience, and whom it is about.
struct HeroSetMsg {
  /// None for a unit that the player does not have, or that the tables do not know.
  static std::optional<HeroSetMsg> Of(const expChange& change);

  ExperienceCurve Curve() const { return {*data, star}; }
  int LevelsGained() const { return CappedDifference<int>(exp.lvnew, exp.lvold); }
  bool AtCap() const;

  const HeroMainTableData* data = nullptr;
  int star = 1;
  expChange exp;              ///< its level never falls
  bool withoutLevel = false;  ///< the server named none for a leader or a beast; `exp` has the player's instead
};

/// Gives all that have fought or watched their new levels and experience. All leaders share theirs.
void TakeExperience(const BattleEndArg& outcome);

}  // namespace vextor
