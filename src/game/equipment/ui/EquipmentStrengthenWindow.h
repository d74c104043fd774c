// The page on which a piece eats other pieces and materials, and rises.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/equipment/EquipRules.h"

namespace vextor {

class EquipSellBag;
struct EquipLevelupArgs;

class EquipmentStrengthenWindow : public PageWindow {
  void OnInit() override;
  void OnHide() override;
  void InitData(const EventArgs& given) override;
  void Refresh() override;
  void Close() override;

  EquipSellBag& Bag() const;
  Node Bar() const { return ui["expBar/bar1"]; }
  EquipOrder Order() const;
  void Reorder() const;

  void ShowPiece();
  void RefreshSellBag() const;
  void ShowFeed() const;
  void ShowPreview() const;

  void OnUpgrade() const;
  void OnLevelUpEquipRET(const EquipLevelupArgs& outcome);
  void ShowEquipChange(EquipPtr risen);

  EquipPtr equip_;               // as it is shown: the bag may have a newer one
  std::vector<int> grownAttrs_;  // to be highlighted when the piece is next shown
  bool isAscending_ = true, byStar_ = true, isPriorityMaterial_ = false;
};

}  // namespace vextor
