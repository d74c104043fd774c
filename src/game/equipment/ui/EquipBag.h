// The bag in which the player looks through the equipment: by part, by suit, or the accessories.
#pragma once

#include "engine/ui/Widget.h"
#include "game/equipment/EquipRules.h"

namespace vextor {

class EquipBag : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/EquipBag";

  /// What the player has tapped.
  struct Owner {
    std::function<void(int slot)> selectPart;
    std::function<void(const EquipPtr&)> selectEquip;
  };

  /// It begins on the grid of suits.
  void Init(Owner owner);
  void Refresh();
  /// The same, but the mark on the entry that was tapped last stays.
  void Redraw();

  /// The slot of the part tags, or EquipSlot::all. It can be set in the view by parts only.
  int SelectPart() const { return ui["partTagList"].Index() - 1; }
  void SelectPart(int slot);
  void ContainEquipped(bool contains);

 private:
  // The pages of the controllers "bag" and "list".
  enum View { byPart, bySuit, accessories };
  enum Listing { pieces, suitGrid };

  void OnInit() override;
  void ShowSuitGrid();
  void OpenSuit(int index);
  void Filter(int slot, int suitId);

  Owner owner_;
  std::vector<EquipPtr> equipDataList_;
  int suitId_ = 0;  // whose pieces are listed
  bool containEquipped_ = false;
};

}  // namespace vextor
