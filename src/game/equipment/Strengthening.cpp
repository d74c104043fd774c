/*
 * Works out what strengthening would do to a piece, and describes it for the player and for the
 * server. Projections and texts come from the equipment tables and the constants, while
 * StrengtheningFeed sorts the chosen entries into the two lists that the request takes. The pieces
 * passed in are only read.
 */
#include "game/equipment/Strengthening.h"

#include "engine/Format.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroEnums.h"

namespace vextor {

int EquipMaxLevel() { return ConstantDataTool::GetIntVal("equip_max_level"); }

LevelProjection ProjectStrengthening(const ServerEquipData& piece, std::span<const EquipPtr> feed) {
  // The cost of each level is looked up at the piece's own star; the look-up gives -1 where the
  // table's levels end.
  return ProjectLevel(piece.level(), piece.equip.exp, FeedExpOf(feed),
                      [&](int level) { return Table<EquipDataSet>().GetLevelUpCostByLvStar(level, piece.star()); });
}

std::string MainAttrTextAt(const ServerEquipData& piece, int level) {
  const equipAttr& main = piece.mainAttr();
  // The level is the caller's, not the piece's, so the same piece can be shown before and after a
  // rise.
  const int value = Table<EquipDataSet>().GetEquipAttrLevelUp(main.propertytype, main.addtype, level, piece.star());
  if (main.addtype == AADDTYPE_PRE) return Format("+{0}%", value);
  return main.addtype == AADDTYPE_NUM ? Format("+{0}", value) : "";
}

SubAttrHint SubAttrHint::Of(const ServerEquipData& piece) {
  constexpr int everyLevels = 3;
  // Widened before adding, so the sum cannot overflow an int.
  const int64_t next = int64_t{piece.level()} + 1;
  // Only levels divisible by 3 and below the maximum get a hint. A piece at level 5 looks at 6;
  // with two further attributes and a limit of three in "equip_levelup_maxsubattr_6", the page is
  // "add", and with three it is "strengthen".
  if (next % everyLevels != 0 || next >= EquipMaxLevel()) return {};
  const int most = ConstantDataTool::GetIntVal(Format("equip_levelup_maxsubattr_{0}", next));
  return {std::ssize(piece.subAttr()) < most ? "add" : "strengthen", next + 1 >= EquipMaxLevel()};
}

std::vector<int> ChangedSubAttrs(const ServerEquipData& before, const ServerEquipData& after) {
  std::vector<int> changed;
  for (int place = 0; const equipAttr& now : after.subAttr()) {
    const equipAttr* then = RowAt(before.subAttr(), place);
    // Attributes are compared place by place. With the same ids, values 10, 20 before and 10, 25,
    // 5 after give places 1 and 2.
    if (!then || (*then->id == *now.id && *then->value != *now.value)) changed.push_back(place);
    ++place;
  }
  return changed;
}

StrengtheningFeed StrengtheningFeed::Of(std::span<const EquipPtr> feed) {
  StrengtheningFeed told;
  for (const EquipPtr& entry : feed) {
    // Entries must not be null. Pieces are told one by one by guid, materials counted by item id:
    // two entries of material 7 become one FeedEquip with num 2.
    if (!entry->isMateri()) {
      told.pieces.push_back(entry->guid());
      continue;
    }
    const int id = entry->item->id;
    auto same = std::ranges::find_if(told.materials, [id](const FeedEquip& material) { return material.id == id; });
    // Inserting may move the vector's storage, so the iterator is taken anew from insert before
    // the count is raised.
    if (same == told.materials.end()) same = told.materials.insert(same, {.id = id});
    same->num += 1;
  }
  return told;
}

}  // namespace vextor
