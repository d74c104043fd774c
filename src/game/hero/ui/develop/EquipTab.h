// What the hero wears, beside the bag: first the suits, then one suit's pieces or the accessories.
#pragma once

#include "game/equipment/EquipLines.h"
#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class EquipTab : public DevelopPanel {
 public:
  EquipTab(const Node& tab, HeroDevelopDataMange& state);

  /// The slots and the suits in effect.
  void Show(const NormalHero& hero) const;
  /// The bag, on the page that it has, and its counts.
  void RefreshBag();
  void ShowCounts() const;
  /// Of what fills the bag.
  void OfferSale() const;

  /// Back to the suits, unless it shows the accessories.
  void Rewind();
  /// Back to the suits.
  void ShowSuits();

  int SelectedPart() const { return suit_ - 1; }
  /// The pieces of all suits that fit that slot, until the player turns the bag's page.
  void SelectPart(int slot);

  /// Lights the slot of the piece whose tip was opened last from the bag.
  void PlayPutOn();
  /// The keeper of the bag makes a gesture.
  void RandomEquipSpine() const;
  static void CloseEquipTip();

 private:
  enum class Shelf { Suits, Accessories, Pieces };

  void Turn(Shelf shelf, std::optional<int> slotOfAnySuit = {});
  void OnSelectSuit(int index);
  void OnOpenJewelry();
  void OnShowHero();
  /// Above the pieces; without a suit it is called like the slot's tag.
  void ShowHeading(const EquipSuitData* suit, int slot) const;
  void FillSuits() const;
  void FillPieces();
  void FillAccessories();
  void RenderCell(const Node& cell, const EquipPtr& piece);
  void SelectEquip(const EquipPtr& piece, const Node& button) const;
  Node Slot(int index) const;

  const Node bag_;
  const Color defultColor_;
  Shelf shelf_ = Shelf::Suits;
  int suit_ = 0;  // a place among the table's rows
  std::optional<int> slotOfAnySuit_;
  bool containEquipped_ = false;
  EquipLines pieces_;
  std::vector<EquipPtr> accessories_;
  std::set<int64_t> newEquipSet_;  // marked this once, though the mirror has dropped their marks
  EquipPtr curShowEquip_;
};

}  // namespace vextor
