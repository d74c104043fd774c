// How the hero page lays out the bag of equipment.
#pragma once

#include <array>

#include "game/equipment/EquipRules.h"

namespace vextor {

class NormalHero;

/// Three lines, each for two parts of armour.
struct EquipLines {
  static EquipLines Of(const EquipFilter& filter);

  /// Null for an empty cell.
  EquipPtr At(int line, int column) const;

  std::array<std::vector<EquipPtr>, 3> lines;
  int columns = 0;
};

enum class AccessoryKind { Any, General, OfOneHero };

/// With nulls for the empty cells that fill a short list up.
std::vector<EquipPtr> AccessoryCells(AccessoryKind kind, bool containEquipped);

/// One entry for each complete set, in the order in which the suits appear among the hero's armour.
std::vector<const EquipSuitData*> SuitsInEffect(const NormalHero& hero);

}  // namespace vextor
