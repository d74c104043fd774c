// Where on the field each position stands: by the size of its side, and as the level asks.
#pragma once

#include <map>
#include <span>

#include "game/battle/EffectTables.h"

namespace vextor {

class BattleRoom;
struct BattleHeroInfo;

class Formation {
 public:
  using Place = ActorPositionDataSet::Place;

  /// Begins with the places of a full field.
  explicit Formation(const BattleRoom& room);

  /// Spreads these fighters over their sides; the places of other positions stay.
  void ArrangeBySize(std::span<const BattleHeroInfo> heros);

  /// Then what the level asks: a left side without guardian beast, a layout of its own for the enemies.
  void ArrangeForLevel(std::span<const BattleHeroInfo> heros, int stage);

  /// A place at the origin is none, and changes nothing.
  void Put(int pos, const Place& place);

  /// The position at which the fighter is drawn. Against another player, one's own team is always on the left.
  int DrawnAt(const BattleHeroInfo& hero) const;

  Place PlaceOf(const BattleHeroInfo& hero) const;

  /// For a fighter summoned to an empty position.
  Place SummonedPlaceOf(const BattleHeroInfo& hero, int stage) const;

  /// The drawing order of the fighter at a position.
  int LayerOf(int pos) const;

 private:
  void ArrangeWithoutBeast(std::span<const BattleHeroInfo> heros);
  Place SpecialPlace(int pos, int stage) const;

  const BattleRoom& room_;
  std::map<int, Place> places_;  // by position
};

}  // namespace vextor
