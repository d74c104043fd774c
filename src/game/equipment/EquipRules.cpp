/*
 * Answers questions about equipment from the player's mirrored bag and heroes and from the tables,
 * and keeps no state of its own. Questions about the wearer go through WearerOf, the worth of a
 * list through SumOfCostRows, and lists of the bag's pieces begin in FilterEquip.
 */
#include "game/equipment/EquipRules.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

// The caller picks the column by a pointer to member. Costs are ints but the sum has 64 bits, so a
// long list does not overflow.
int64_t SumOfCostRows(std::span<const EquipPtr> entries, int EquipLevelUpCostData::*column) {
  int64_t sum = 0;
  for (const EquipPtr& entry : entries) sum += ValueOf(entry->LevelUpCost(), column);
  return sum;
}

// Null for a piece that is not worn, and callers must also expect it when the wearer is not among
// the player's heroes.
HeroPtr WearerOf(const ServerEquipData& piece) {
  return piece.equippedHero() != 0 ? Mirror<ServerHeroData>().GetNormalHero(piece.equippedHero()) : nullptr;
}

}  // namespace

std::string GetEquipedHeroIcon(const ServerEquipData& piece) {
  const HeroPtr wearer = WearerOf(piece);
  return wearer && wearer->heroMain ? wearer->heroMain->Icon : "";
}

// Counts the suit's parts on the wearer as a whole, not this piece alone.
int GetEquipedSuitPartNum(const ServerEquipData& piece) {
  const HeroPtr wearer = WearerOf(piece);
  return wearer ? wearer->GetSuitPartCount(piece.suitId()) : 0;
}

bool AccessoryActived(const ServerEquipData& piece) {
  const HeroPtr wearer = WearerOf(piece);
  // The hero's idgroup is what the accessory is bound to, not the number that equippedHero gives.
  return wearer && wearer->heroMain && piece.mainData &&
         wearer->heroMain->idgroup == piece.mainData->accessory_unlockheroid;
}

std::vector<EquipPtr> FilterEquip(const EquipFilter& filter) {
  std::vector<EquipPtr> pieces;
  std::ranges::copy_if(Mirror<ServerBagData>().GetAllEquip(), std::back_inserter(pieces), [&](const EquipPtr& piece) {
    // Slot 3 means type 1, part 4, and slot 6 means type 2, part 1. The value for all has to be
    // tested first, as -1 would come out as type 1, part 0.
    const bool fits = filter.slot == EquipSlot::all || (piece->type() == EquipSlot::TypeOf(filter.slot) &&
                                                        piece->part() == EquipSlot::PartOf(filter.slot));
    return fits && (filter.containEquipped || piece->equippedHero() == 0) &&
           (filter.suitId == 0 || piece->suitId() == filter.suitId);
  });
  return pieces;
}

void SortEquip(std::span<EquipPtr> pieces, EquipOrder order) {
  // The sort is not stable, so pieces that the order holds equal may change places. The order must
  // answer false for equal pieces, and no entry may be null.
  std::ranges::sort(pieces, [order](const EquipPtr& a, const EquipPtr& b) { return order(*a, *b); });
}

int64_t GuidAt(std::span<const EquipPtr> pieces, int place) {
  return place >= 0 && place < std::ssize(pieces) ? pieces[place]->guid() : 0;
}

int PlaceOf(int64_t guid, std::span<const EquipPtr> pieces) {
  const auto found = std::ranges::find(pieces, guid, [](const EquipPtr& piece) { return piece->guid(); });
  // Materials have the guid 0, so without the test for 0 a search for no piece would end at the
  // first material.
  return guid == 0 || found == pieces.end() ? -1 : static_cast<int>(found - pieces.begin());
}

int64_t SellPriceOf(std::span<const EquipPtr> entries) {
  return SumOfCostRows(entries, &EquipLevelUpCostData::sellnum);
}
int64_t FeedExpOf(std::span<const EquipPtr> entries) { return SumOfCostRows(entries, &EquipLevelUpCostData::exp); }
int64_t FeedGoldOf(std::span<const EquipPtr> entries) { return SumOfCostRows(entries, &EquipLevelUpCostData::costnum); }

bool AnyRareEquip(std::span<const EquipPtr> pieces) {
  constexpr int rareStars = 5;
  return std::ranges::any_of(
      pieces, [](const EquipPtr& piece) { return piece->star() >= rareStars || piece->IsOfRareClass(); });
}

std::string SuitBonusText(const EquipSuitData& suit, int bonus) {
  // A bonus outside the list has no row and gives an empty text, so callers can ask for each place
  // up to suitBonusCount.
  const EquipSuitAttr* row = RowAt(suit.attrList, bonus);
  if (!row) return "";
  return LocalizedDataTool::GetStringWithFormat("SUIT_EFFECT_DES", row->num,
                                                LocalizedDataTool::GetDescriptById(row->skilldes));
}

}  // namespace vextor
