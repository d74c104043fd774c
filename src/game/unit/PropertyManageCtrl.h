// The eight attributes as every screen lists them: their names, their order and their values as texts.
// An `id` is an AttributesTypeEnum, a `position` a place in the list, counted from 1. What is out of range is 0.
#pragma once

#include <string>
#include <vector>

#include "game/hero/HeroEnums.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

struct EnemyPropertyData;
struct GodbeastExpData;
struct HeroPropertyTableData;
struct LeaderFabaoProperty;

struct AttributeRow {
  bool operator==(const AttributeRow&) const = default;

  int id = 0;
  std::string name, value;
};
using AttributeRows = std::vector<AttributeRow>;

struct PropertyManageCtrl {
  /// The first so many are the basic ones, and all that is shown of an enemy.
  static constexpr size_t basicCount = 5;

  static std::string GetPropertyName(int id);

  // In display order. A table's row may be null: its values are then "0".
  static AttributeRows Rows(const HeroAttr& unit);
  static AttributeRows Rows(const HeroPropertyTableData* hero);
  static AttributeRows Rows(const GodbeastExpData* beastPart);
  static AttributeRows Rows(const LeaderFabaoProperty* artifact);
  static AttributeRows Rows(const EnemyPropertyData& enemy);

  /// A bonus of equipment or awakening, by its AttributesAddType. Without a known one it has no value.
  static AttributeRow Bonus(int id, int addtype, int value, bool useplus = true);

  static int GetHeroPropertyValue(int id, const HeroPropertyTableData* hero);
  static int GetHeroPropertyValue(int id, const EnemyPropertyData& enemy);
  static int GetPropertyValue(int id, const GodbeastExpData* beastPart);
  static int GetLeaderProValue(int id, const LeaderFabaoProperty* artifact);

  /// "1200 + 300" and "15% +5%" for the basic ones, the sum for the others.
  static std::string GetHeroAttrValue(int id, const HeroAttr& unit);
  static std::string GetIntAbilityString(const IntAbilityScore& score, bool needCombine);
  static std::string GetFloatAbilityString(const FloatAbilityScore& score, bool needCombine);

  /// Such a text cut at its "+"; the spaces stay with the pieces.
  struct SplitValue {
    bool haveEquipValue = false;
    std::string val1, val2;
  };
  static SplitValue SplitHeroPropertyValue(std::string_view text);

  /// The id of the attribute at that position if it grows from one level to the next, else 0; 1 without both rows.
  static int GetHeroChangeValue(int position, const GodbeastExpData* current, const GodbeastExpData* next);
};

}  // namespace vextor
