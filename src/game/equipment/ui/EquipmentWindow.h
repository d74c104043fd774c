// The page of one hero's equipment: its slots and attributes, beside the bag or the sale.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/bag/ServerEquipData.h"

namespace vextor {

class EquipBag;
class EquipSellBag;
class NormalHero;

class EquipmentWindow : public PageWindow {
  enum View { bagView, sellView };  // the pages of "bagType"

  void OnInit() override;
  void InitData(const EventArgs& given) override;
  void Refresh() override;
  void Redraw();
  void ShowView(View view);

  EquipBag& Bag() const;
  void RedrawBagView() const;
  void ShowHeroAttributes() const;
  EquipPtr WornIn(int slot) const;
  void OnClickSlot(int slot) const;

  EquipSellBag& SellBag() const;
  void OnClickEquip(const EquipPtr& piece);
  void ShowPrice() const;

  std::shared_ptr<NormalHero> hero_;
  std::vector<Node> equipedList_;  // an icon over each slot
  Node equipTip_;                  // of the sale; made when it is first needed
};

}  // namespace vextor
