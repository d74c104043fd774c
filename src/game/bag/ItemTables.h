// What icons, tips and the bag need to know of any item. Every kind of row that describes one has an AsItem().
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct IItem {
  int itemId = 0;
  std::string_view icon;  ///< points into the tables, as `pieceIcon` does
  TextId name = 0;
  TextId des = 0;
  int quality = 0;
  int stackNum = 0;
  std::string_view pieceIcon;
  bool isEquip = false;
  int maxValue = 0;        ///< how many a player may hold
  int heroId = 0;          ///< the unit that the item stands for
  bool isCurrent = false;  ///< a currency: held in the player's record, not in the bag
};

/// So much of an item is used up by an upgrade.
struct materialInfo {
  bool operator==(const materialInfo&) const = default;

  int id = 0;
  int num = 0;
};

}  // namespace vextor
