// A place on the battlefield: who somebody is, and where they are drawn. The two differ only against another player,
// where everybody sees their own team on the left.
#pragma once

#include <concepts>
#include <vector>

#include "engine/Geometry.h"
#include "game/battle/BattleConst.h"

namespace vextor {

/// The numbers are the teams of the records.
enum class Side {
  Left = 1,
  Right,
  Apart,  ///< the god, the weather and a neutral one
};

/// Where a list that is kept by side has this one's entry.
constexpr size_t IndexOf(Side side) { return side == Side::Left ? 0 : side == Side::Right ? 1 : SIZE_MAX; }

/// 0 where the list has none.
inline int OfSide(const std::vector<int>& bySide, Side side) {
  return IndexOf(side) < bySide.size() ? bySide[IndexOf(side)] : 0;
}

/// Who somebody is: a role on a side. Records and scripts name it by a number that counts from 1.
struct BattlePos {
  constexpr BattlePos() = default;
  constexpr BattlePos(const std::convertible_to<int> auto& number) : number(number) {}
  bool operator==(const BattlePos&) const = default;

  constexpr Side side() const {
    return number <= acrossTheField ? Side::Left : number <= 2 * acrossTheField ? Side::Right : Side::Apart;
  }
  constexpr bool IsLeader() const { return Role() == BattleConst::LEFT_LEADER_POS; }
  constexpr bool IsBeast() const { return Role() == BattleConst::LEFT_GODBEAST_POS; }
  constexpr bool IsSummoned() const { return Role() == BattleConst::LEFT_SUMMONED_POS; }
  constexpr bool IsWeather() const { return number == BattleConst::WEATHER_POS; }

  /// Whether a field has such a place at all.
  constexpr bool Exists() const {
    return number >= 1 &&
           (side() != Side::Apart || (number >= BattleConst::GOD_POS && number <= BattleConst::NEUTRAL_POS));
  }

  constexpr bool Opposes(BattlePos other) const {
    return side() != other.side() && side() != Side::Apart && other.side() != Side::Apart;
  }

  /// The same role on that side.
  constexpr BattlePos On(Side other) const { return other == Side::Right ? Role() + acrossTheField : Role(); }

  int ToScript() const { return number; }
  void FromScript(int value) { number = value; }

  int number = 0;  ///< 0 is nobody

 private:
  static constexpr int acrossTheField = BattleConst::MAX_HERO_NUM_INBATTLE / 2;

  /// By the number that it has on the left.
  constexpr int Role() const { return side() == Side::Right ? number - acrossTheField : number; }
};

/// Where somebody is drawn.
struct FieldPlace {
  /// What is made for the left side is mirrored there.
  constexpr bool OnRight() const { return slot.side() != Side::Left; }

  BattlePos slot;  ///< whose place on the screen it is
  Vec3 position;
  float textScale = 1;  ///< of what floats up there
  int layer = 0;        ///< the drawing order
};

}  // namespace vextor
