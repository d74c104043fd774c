// The icon of a piece of equipment, or of a material that strengthens one.
//
//   ui["bag"].Add<EquipItem>().Init(piece).HoldForTip();
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ServerEquipData.h"

namespace vextor {

class EquipItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/EquipItem";

  /// A new one in the middle of a hero's slot.
  static EquipItem& CreateOn(const Node& slot, float scale = 0.8f);

  EquipItem& Init(EquipPtr shown, float rotation = 0);
  EquipItem& Init(const equipInfo& piece) { return Init(std::make_shared<ServerEquipData>(piece)); }

  bool MultSelect() const { return ui["multSelect"].Shown(); }
  void MultSelect(bool marked) { ui["multSelect"].Show(marked); }
  bool IsNew() const { return ui["new"].Shown(); }
  void IsNew(bool isNew) { ui["new"].Show(isNew); }
  /// The head of whoever wears it.
  bool ShowHero() const { return ui["headIcon"].Shown(); }
  void ShowHero(bool shown);

  // The piece's details without any actions; a material has none.
  void ShowTip() const;
  void TapForTip();
  void HoldForTip();

  EquipPtr equip;

 private:
  void ShowMaterial(int itemId) const;
  void ShowPiece(const ServerEquipData& piece) const;
};

}  // namespace vextor
