// Selling several pieces at once, in place of the equipment tab's slots and bag.
#pragma once

#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class EquipSellBag;
class EquipTab;

class SellPanel : public DevelopPanel {
 public:
  /// `detail` holds the equipment tab, and the buttons of all tabs, which make way while the player sells.
  SellPanel(const Node& detail, HeroDevelopDataMange& state, EquipTab& tab);

  void OnOpenSell();
  void OnCloseSellWin();
  bool IsOpen() const { return open_; }

  /// Without any ticks.
  void RefreshSellBag() const;
  /// Pieces are sold, here or from their tip.
  void OnSold();

 private:
  void SetOpen(bool open);
  void ShowTip(const EquipPtr& piece);
  void OnCloseTip() const;
  void UpdatePrice() const;
  void OnSell() const;
  void RefreshShow() const;
  EquipSellBag& Bag() const;

  const Node detail_, window_;
  EquipTab& tab_;
  Node equipTip_;
  Vec2 place_;  ///< of the tab; while the player sells, it fills the screen
  bool open_ = false;
};

}  // namespace vextor
