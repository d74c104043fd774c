/*
 * Keeps what is on offer apart from what is chosen: entries_ is rebuilt by each listing, while
 * chosen_ goes by key and not by object, so a choice of pieces outlives a new list. Toggle checks
 * nothing itself, so the limits hold only if WhyNotToggle is asked first.
 */
#include "game/equipment/EquipChoice.h"

#include "game/bag/ServerBagData.h"
#include "game/common/CommonEnum.h"
#include "game/equipment/Strengthening.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void EquipChoice::List(int slot) { entries_ = FilterEquip({.slot = slot}); }

void EquipChoice::ListFeedFor(EquipPtr piece) {
  constexpr int64_t mostUnitsListed = 9999;
  Clear();
  strengthened_ = std::move(piece);
  entries_.clear();
  // Without a table row no pieces are offered, just materials.
  if (strengthened_->mainData) List(EquipSlot::Of(*strengthened_));
  std::erase_if(entries_, [this](const EquipPtr& entry) { return entry->guid() == strengthened_->guid(); });
  for (const int id : {CommonEnum::PrimaryEquipMater, CommonEnum::MiddleEquipMater, CommonEnum::SeniorEquipMater}) {
    // The running number is not reset between listings, so a unit never gets the key of an earlier
    // one: after 5 units, the next 3 are numbered 6 to 8.
    for (int64_t left = std::min(Mirror<ServerBagData>().GetItemCount(id), mostUnitsListed); left > 0; --left)
      entries_.push_back(std::make_shared<ServerEquipData>(itemInfo{.id = id, .nums = 1, .itembox = ++unitsListed_}));
  }
}

void EquipChoice::Order(EquipOrder order, bool isPriorityMaterial) {
  // After this, rest is the second group. The span sorted below holds just the pieces, whichever
  // side they are on.
  const auto rest = std::ranges::stable_partition(
      entries_, [=](const EquipPtr& entry) { return entry->isMateri() == isPriorityMaterial; });
  SortEquip(isPriorityMaterial ? std::span(rest.begin(), rest.end()) : std::span(entries_.begin(), rest.begin()),
            order);
}

Refusal EquipChoice::WhyNotToggle(const ServerEquipData& entry) const {
  if (!strengthened_) return {};
  if (IsAtMaxLevel(*strengthened_)) return "EQUIP_LEVELUP_MAX";
  // Tested before the limit, so that with ten chosen an entry can still be taken back.
  if (IsChosen(entry)) return {};
  const std::vector<EquipPtr> feed = Chosen();
  if (std::ssize(feed) >= mostFed) return "EQUIP_EXCESSIVE_MATERIAL";
  // So the entry that crosses the highest level is still taken.
  return ProjectStrengthening(*strengthened_, feed).level >= EquipMaxLevel() ? "EQUIP_LEVELUP_OVERFLOW" : "";
}

bool EquipChoice::Toggle(const EquipPtr& entry) {
  // An existing key leaves the map as it is and yields the pick to erase. The turn is used up even
  // then, which matters little, as turns are only compared.
  const auto [pick, isNew] = chosen_.try_emplace(KeyOf(*entry), Pick{++turns_, entry});
  if (!isNew) chosen_.erase(pick);
  return isNew;
}

std::vector<EquipPtr> EquipChoice::Chosen() const {
  std::vector<const Pick*> picks;
  for (const auto& [key, pick] : chosen_) picks.push_back(&pick);
  std::ranges::sort(picks, {}, &Pick::turn);

  std::vector<EquipPtr> chosen;
  for (const Pick* pick : picks) {
    // A piece is fetched again by its guid, and one that is gone comes back null. A unit of
    // material has no guid to look up and is kept as listed.
    const EquipPtr now = pick->entry->isMateri() ? pick->entry : Mirror<ServerBagData>().GetEquip(pick->entry->guid());
    if (now && now->equippedHero() == 0) chosen.push_back(now);
  }
  return chosen;
}

EquipChoice::Key EquipChoice::KeyOf(const ServerEquipData& entry) {
  // The flag keeps unit number 7 apart from a piece whose guid is 7.
  return {entry.isMateri(), entry.isMateri() ? *entry.item->itembox : entry.guid()};
}

}  // namespace vextor
