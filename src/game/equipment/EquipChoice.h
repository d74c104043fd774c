// The pieces that are on offer to be sold, sacrificed or fed to another, and those of them that the player has chosen.
#pragma once

#include <map>

#include "game/common/Refusal.h"
#include "game/equipment/EquipRules.h"

namespace vextor {

class EquipChoice {
 public:
  static constexpr int mostFed = 10;

  /// Offers the unworn pieces of a slot, or of all. What is chosen stays so.
  void List(int slot);
  /// Offers what this piece can eat, and chooses nothing: others of its slot, and an entry for each unit of material.
  void ListFeedFor(EquipPtr piece);
  /// The materials keep their own order, before the pieces or behind them.
  void Order(EquipOrder order, bool isPriorityMaterial = false);

  const std::vector<EquipPtr>& Entries() const { return entries_; }
  /// Null unless feed is listed.
  const EquipPtr& Strengthened() const { return strengthened_; }

  /// Why a tap on the entry changes nothing.
  Refusal WhyNotToggle(const ServerEquipData& entry) const;
  /// Tells whether it is chosen now.
  bool Toggle(const EquipPtr& entry);
  void Clear() { chosen_.clear(); }

  bool IsChosen(const ServerEquipData& entry) const { return chosen_.contains(KeyOf(entry)); }
  /// In the order of choosing, and as the bag has them now: without those that have been sold or put on since.
  std::vector<EquipPtr> Chosen() const;

 private:
  /// A piece's guid, or the running number of a unit of material.
  using Key = std::pair<bool, int64_t>;
  struct Pick {
    int turn;
    EquipPtr entry;
  };

  static Key KeyOf(const ServerEquipData& entry);

  std::vector<EquipPtr> entries_;
  std::map<Key, Pick> chosen_;
  EquipPtr strengthened_;
  int turns_ = 0, unitsListed_ = 0;
};

}  // namespace vextor
