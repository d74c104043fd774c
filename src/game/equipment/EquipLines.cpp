/*
 * Turns the flat list from FilterEquip into what the hero page shows: armour in lines of two parts
 * each and accessories in cells padded with nulls. It also expands the hero's count of complete
 * sets into one entry per set.
 */
#include "game/equipment/EquipLines.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/equipment/EquipmentTables.h"
#include "game/unit/NormalHero.h"

namespace vextor {

EquipLines EquipLines::Of(const EquipFilter& filter) {
  constexpr size_t partsInLine = 2;
  const std::vector<int> usualParts{1, 2, 3, 4, 5, 6};
  std::vector<int> parts = ConstantDataTool::GetListInt("equip_display_line");
  // There are three lines of two parts, so a configured list of another length is replaced; a
  // seventh part would be written to a fourth line, which does not exist.
  if (parts.size() != usualParts.size()) parts = usualParts;

  std::vector<EquipPtr> pieces = FilterEquip(filter);
  SortEquip(pieces, ServerEquipData::PartCompareAsc);
  EquipLines bag{.columns = ConstantDataTool::GetIntVal("equipbag_initial_grid")};
  for (size_t place = 0; place < parts.size(); ++place) {
    std::vector<EquipPtr>& line = bag.lines[place / partsInLine];
    std::ranges::copy_if(pieces, std::back_inserter(line),
                         [&](const EquipPtr& piece) { return piece->part() == parts[place]; });
    // The widest line decides, but never below the configured number: 3, 9 and 4 pieces with 6
    // configured give 9 columns.
    bag.columns = std::max(bag.columns, static_cast<int>(line.size()));
  }
  return bag;
}

EquipPtr EquipLines::At(int line, int column) const {
  // A line outside 0 to 2 throws, whereas a column past the end of its line is just an empty cell.
  const EquipPtr* piece = RowAt(lines.at(line), column);
  return piece ? *piece : nullptr;
}

std::vector<EquipPtr> AccessoryCells(AccessoryKind kind, bool containEquipped) {
  constexpr size_t fewestCells = 14;
  std::vector<EquipPtr> cells = FilterEquip({.slot = EquipSlot::accessory, .containEquipped = containEquipped});
  std::erase_if(cells, [kind](const EquipPtr& piece) {
    const bool bound = ValueOf(piece->mainData, &EquipMainData::accessory_unlockheroid) != 0;
    // Names the kind that a piece is dropped for. Any equals neither, so it drops nothing.
    return kind == (bound ? AccessoryKind::General : AccessoryKind::OfOneHero);
  });
  SortEquip(cells, ServerEquipData::PartCompareAsc);
  // Only after sorting, since the order dereferences both pieces and would meet the nulls. Five
  // pieces are followed by nine nulls.
  cells.resize(std::max(cells.size(), fewestCells));
  return cells;
}

std::vector<const EquipSuitData*> SuitsInEffect(const NormalHero& hero) {
  std::map<int, int> sets = hero.GetAllSuitEffect();
  std::vector<const EquipSuitData*> suits;
  for (const EquipPtr& piece : hero.armorList) {
    const auto* suit = Table<EquipDataSet>().GetEquipSuit(piece->suitId());
    // The count is a reference into the local map and is used up at the suit's first piece: a
    // count of 2 adds two entries there, and the suit's later pieces find 0.
    for (int& left = sets[piece->suitId()]; suit && left > 0; --left) suits.push_back(suit);
  }
  return suits;
}

}  // namespace vextor
