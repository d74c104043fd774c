// What every page asks about equipment: where a piece is worn, which pieces to list, what they are worth.
#pragma once

#include <span>

#include "game/bag/ServerEquipData.h"

namespace vextor {

struct EquipSuitData;

/// A hero's slots are numbered: 0 to 5 the parts of armour, 6 the accessory.
struct EquipSlot {
  static constexpr int all = -1, accessory = 6, count = 7;

  static constexpr int TypePartToIndex(int type, int part) { return (type - 1) * accessory + part - 1; }
  static constexpr int TypeOf(int slot) { return slot / accessory + 1; }
  static constexpr int PartOf(int slot) { return slot % accessory + 1; }
  static int Of(const ServerEquipData& piece) { return TypePartToIndex(piece.type(), piece.part()); }
};

// The wearer of a piece. Only the player's own heroes are known; for another's, the answers are those of a piece not
// worn.
std::string GetEquipedHeroIcon(const ServerEquipData& piece);
int GetEquipedSuitPartNum(const ServerEquipData& piece);
bool AccessoryActived(const ServerEquipData& piece);  ///< whether it is worn by the hero it was made for

struct EquipFilter {
  int slot = EquipSlot::all;
  int suitId = 0;  ///< 0: of any suit
  bool containEquipped = false;
};

/// The player's pieces that pass, in the order of the bag.
std::vector<EquipPtr> FilterEquip(const EquipFilter& filter = {});

/// One of the orders of ServerEquipData.
using EquipOrder = bool (*)(const ServerEquipData&, const ServerEquipData&);
void SortEquip(std::span<EquipPtr> pieces, EquipOrder order);

// For a list that is fetched anew. Materials have no guid, and neither has a place outside the list: 0 and -1.
int64_t GuidAt(std::span<const EquipPtr> pieces, int place);
int PlaceOf(int64_t guid, std::span<const EquipPtr> pieces);

// Sums over the cost rows of pieces and materials; one without a row adds nothing.
int64_t SellPriceOf(std::span<const EquipPtr> entries);
int64_t FeedExpOf(std::span<const EquipPtr> entries);
int64_t FeedGoldOf(std::span<const EquipPtr> entries);

/// Whether the player is asked before these are given away: one has five stars or more, or is of a rare class.
bool AnyRareEquip(std::span<const EquipPtr> pieces);

/// A suit has so many bonuses at most.
inline constexpr int suitBonusCount = 2;
/// Counted from 0; empty for a bonus that the suit lacks.
std::string SuitBonusText(const EquipSuitData& suit, int bonus);

}  // namespace vextor
