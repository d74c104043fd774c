// What an item's id tells: its type, the row that describes it, how many the player has. Types are those of Item_Type.
#pragma once

#include "game/bag/ItemRecords.h"
#include "game/bag/ItemTables.h"

namespace vextor {

struct ItemSetMsgCtrl {
  /// By the first range of the constants that holds the id; 0 when none does.
  static int GetItemType(int id);

  /// The first id of a type, which is the only one of a currency: gold is 15000000.
  static constexpr int GetFixItemID(int type) { return type * 1'000'000; }

  /// From the table of its type; failing that, as equipment, as a hero's card or as a box.
  static std::optional<IItem> GetItemTableData(int id);

  /// The colour in which names of that quality are written; empty for a quality that has none.
  static std::string GetItemQualityColor(int quality);

  /// What the bag holds of it; else, of a currency, what the player's record does.
  static int64_t GetItemNumById(int id);
  /// The same, but of the currencies only gold is known.
  static int64_t GetPlayerItemCountByID(int id);
  static std::vector<itemInfo> GetHeroPieceList();

  // A result screen has two rows of rewards. The fixed one names its types even where nothing was won of them.
  static std::vector<itemInfo> GetFixItemList(const std::vector<itemInfo>& won, int gold);
  static std::vector<itemInfo> GetActiveItemList(std::vector<itemInfo> won, std::span<const int> types);
};

}  // namespace vextor
