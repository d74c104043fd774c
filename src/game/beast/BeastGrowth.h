// The rules by which guardian beasts grow: who is listed, what a level brings, and what can be raised or converted.
#pragma once

#include <string>

#include "game/beast/BeastTables.h"
#include "game/common/Refusal.h"
#include "game/unit/GodBeast.h"

namespace vextor {

struct BeastEntry {
  bool Owned() const { return guid != 0; }

  const GodbeastTableData* row;  ///< never null
  int64_t guid = 0;
};

/// The beasts that are in the game yet: the player's first, and otherwise in the table's order.
std::vector<BeastEntry> BeastRoster();

/// The body of a beast, or one of its parts.
struct BeastSlot {
  enum class State { Normal, Limit, Max };  ///< Limit: a part that has caught up with the body

  /// An attribute now, and a level higher; 0 where the table has no such level.
  struct Step {
    bool operator==(const Step&) const = default;

    int attribute = 0;  ///< an AttributesTypeEnum
    int now = 0, next = 0;
  };

  static BeastSlot BodyOf(const GodBeast& beast);
  static std::vector<BeastSlot> PartsOf(const GodBeast& beast);

  const GodbeastEquipmentData* Row() const { return Table<GodbeastDataSet>().GetGodbeastEquipmentData(equipId); }
  std::string Name() const;
  /// The places in the list of attributes, counted from 1, of those that it has.
  std::vector<int> Properties() const { return ValueOf(Row(), &GodbeastEquipmentData::Property); }
  /// Of a part its first attribute; of the body the last of those that grow.
  Step NextStep() const;
  std::vector<materialInfo> Cost() const;

  int slot = 0;  ///< a GodBeastEquipSlot
  int equipId = 0;
  int level = 0;
  State state = State::Normal;
};

/// The experience that it takes to leave the beast's level, and what is still missing of that.
int64_t BeastExpNeeded(const GodBeast& beast);
int64_t BeastExpMissing(const GodBeast& beast);

/// 0 while it is locked. The skills shown beside the cores come after them.
int CoreLevel(const GodBeast& beast, size_t index);
bool AnyCoreUnlocked(const GodBeast& beast);
/// Null for an index that names none.
const GodbeastCoreTableData* CoreAt(const GodBeast& beast, int64_t index);

/// Whether the player can raise that slot now. The first is the beast itself; the others are its parts, which cannot
/// pass it.
bool GodBeastEquipLevelUp(int equipId, int beastId);

Refusal WhyNoPartRises(const GodBeast& beast);

// What to tell the player after a reply; empty when there is nothing to tell.
std::string NewsOfParts(const GodBeast& beast, const std::vector<int>& levelsBefore);
std::string NewsOfBody(const GodBeast& beast, int levelBefore);

/// How often the materials held allow the recipe, and how often they and the gold do.
int TimesMaterialAllows(const GodbeastMaterialData& recipe);
int TimesAffordable(const GodbeastMaterialData& recipe);

}  // namespace vextor
