#include "game/equipment/EquipRules.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipmentTables.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

int64_t SumOfCostRows(std::span<const EquipPtr> entries, int EquipLevelUpCostData::*column) {
  int64_t sum = 0;
  for (const EquipPtr& entry : entries) sum += ValueOf(entry->LevelUpCost(), column);
  return sum;
}

}  // namespace

std::vector<EquipPtr> FilterEquip(const EquipFilter& filter) {
  std::vector<EquipPtr> pieces;
  std::ranges::copy_if(Mirror<ServerBagData>().GetAllEquip(), std::back_inserter(pieces), [&](const EquipPtr& piece) {
    const bool fits = filter.slot == EquipSlot::all || (piece->type() == EquipSlot::TypeOf(filter.slot) &&
                                                        piece->part() == EquipSlot::PartOf(filter.slot));
    return fits && (filter.containEquipped || piece->equippedHero() == 0) &&
           (filter.suitId == 0 || piece->suitId() == filter.suitId);
  });
  return pieces;
}

void SortEquip(std::span<EquipPtr> pieces, EquipOrder order) {
  std::ranges::sort(pieces, [order](const EquipPtr& a, const EquipPtr& b) { return order(*a, *b); });
}

int64_t SellPriceOf(std::span<const EquipPtr> entries) {
  return SumOfCostRows(entries, &EquipLevelUpCostData::sellnum);
}
int64_t FeedExpOf(std::span<const EquipPtr> entries) { return SumOfCostRows(entries, &EquipLevelUpCostData::exp); }
int64_t FeedGoldOf(std::span<const EquipPtr> entries) { return SumOfCostRows(entries, &EquipLevelUpCostData::costnum); }

bool IsOfRareClass(const ServerEquipData& piece) {
  const std::string quality = LocalizedDataTool::GetEquipQualityType(piece.level(), piece.quality());
  return quality == "EQUIP_CLASS6" || quality == "EQUIP_CLASS7";
}

bool AnyRareEquip(std::span<const EquipPtr> pieces) {
  constexpr int rareStars = 5;
  return std::ranges::any_of(pieces,
                             [](const EquipPtr& piece) { return piece->star() >= rareStars || IsOfRareClass(*piece); });
}

std::string SuitBonusText(const EquipSuitData& suit, int bonus) {
  const EquipSuitAttr* row = RowAt(suit.attrList, bonus);
  if (!row) return "";
  return LocalizedDataTool::GetStringWithFormat("SUIT_EFFECT_DES", row->num,
                                                LocalizedDataTool::GetDescriptById(row->skilldes));
}

}  // namespace vextor
