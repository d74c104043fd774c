// Whether there is room in the bags for what is about to come.
#pragma once

#include <array>
#include <cstdint>
#include <span>

#include "engine/Signal.h"
#include "framework/tables/BoxShowItem.h"
#include "game/common/Refusal.h"

namespace vextor {

struct DropBoxTableData;

// Whether the bag is full.
bool CheckHeroesBag();
bool CheckEquipsBag();

/// Which bags are full and in the way: the heroes', then the equipment's.
using BagList = std::array<bool, 2>;
inline bool AnyFull(BagList bags) { return bags[0] || bags[1]; }

/// All that are full, for an action that may bring anything.
BagList CheckHeroBagAndEquipBag();

// The full ones that these rewards would add to.
BagList CheckBagListForReward(std::span<const BoxShowItem> rewards);
BagList CheckBagBySingleItem(int itemId);
BagList CheckItemSingle(int itemId, BagList full);

/// Names one of them, the heroes' first.
Refusal WhyFull(BagList full);
/// Names the bag that the last of these rewards to meet a full one would add to.
Refusal WhyNoRoomFor(std::span<const BoxShowItem> rewards);

/// The item type that a box counts as, or -1. One that may hold either kind counts as the kind whose bag is full.
int CheckDropBox(const DropBoxTableData& box, BagList full);

/// Warns of each full bag in turn. `continueStart` runs when the player goes on past them all, at once if there is
/// none.
void CheckBagList(BagList bags, Action continueStart);

/// The same for the bags that these rewards would add to.
void ClaimIfRoom(std::span<const BoxShowItem> rewards, Action claim);

}  // namespace vextor
