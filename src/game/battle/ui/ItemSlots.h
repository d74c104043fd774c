// The items that the player carries into a battle of the secret area. Slots count from 1.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class SkillButtons;

class ItemSlots : public ScreenPart {
 public:
  ItemSlots(Node ui, ModBattle& mode, SkillButtons& skills);

  void OnRefreshItems(const std::vector<int>& itemIds);
  /// The item of that slot has been used; 0 for none.
  void OnDeletItems(int slot);

  /// No slot looks chosen any more, but that of automatic play.
  void ResetSelect() const;
  /// Automatic play is not to use an item any more.
  void ForgetAutoItem();

 private:
  void OnCklickUseItem(int slot);
  void Mark(int slot) const;

  SkillButtons& skills_;
  const Node list_ = ui["battleItemComponent/battleItemList/battleItemList"];
};

}  // namespace vextor
