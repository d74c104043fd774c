// Where on the field each fighter is drawn: by the size of its side, and as the level asks.
#pragma once

#include <map>
#include <span>

#include "game/battle/BattlePos.h"
#include "game/battle/EffectTables.h"

namespace vextor {

class BattleRoom;
struct BattleHeroInfo;

class Formation {
 public:
  using Spot = ActorPositionDataSet::Place;

  /// Begins with the spots of a full field.
  explicit Formation(const BattleRoom& room);

  /// Spreads these fighters over their sides; the spots of other positions stay.
  void ArrangeBySize(std::span<const BattleHeroInfo> heros);

  /// Then what the level asks: a left side without guardian beast, a layout of its own for the enemies.
  void ArrangeForLevel(std::span<const BattleHeroInfo> heros, int stage);

  /// A spot at the origin is none, and changes nothing.
  void Put(BattlePos pos, const Spot& spot);

  FieldPlace PlaceOf(const BattleHeroInfo& hero) const;

  /// For a fighter summoned to an empty position.
  FieldPlace SummonedPlaceOf(const BattleHeroInfo& hero, int stage) const;

 private:
  void ArrangeWithoutBeast(std::span<const BattleHeroInfo> heros);
  Spot SpecialSpot(BattlePos pos, int stage) const;
  int LayerOf(BattlePos pos) const;

  const BattleRoom& room_;
  std::map<int, Spot> spots_;  // by the number of the position
};

}  // namespace vextor
