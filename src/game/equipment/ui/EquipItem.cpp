/*
 * Draws one piece of equipment or one strengthening material as an icon, and can open a tip for a
 * piece. Init stores the entry and passes it to ShowMaterial or ShowPiece; ShowHero then adds the
 * wearer's portrait from the stored entry, so it has to follow Init. TapForTip and HoldForTip only
 * connect input to ShowTip.
 */
#include "game/equipment/ui/EquipItem.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ui/ItemPicture.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/FloatingPanel.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipTipWindow.h"

namespace vextor {

EquipItem& EquipItem::CreateOn(const Node& slot, float scale) {
  auto& icon = Create<EquipItem>();
  slot.Put(icon.ui.Rename("equipItem")).Pivot({0.5f, 0.5f}).Scale({scale, scale});
  // Half of the size difference centres the icon: 120 wide in a slot of 200, it stands at 40. With
  // the pivot in its middle, scaling leaves it centred.
  icon.ui.Position((slot.Size() - icon.ui.Size()) / 2);
  return icon;
}

EquipItem& EquipItem::Init(EquipPtr shown, float rotation) {
  equip = std::move(shown);
  // A null entry is stored but draws nothing, so the former picture stays while ShowHero and
  // ShowTip find no piece.
  if (!equip) return *this;
  ui.Turn(rotation).Page("position", equip->isMateri() ? "material" : "normal");
  // Set for both kinds, since the same widget may be given a piece after a material, as happens in
  // lists that reuse rows.
  ui["equiTips"].Show(!equip->isMateri());
  if (equip->isMateri()) {
    ShowMaterial(equip->item->id);
  } else {
    ShowPiece(*equip);
  }
  return *this;
}

void EquipItem::ShowMaterial(int itemId) const {
  // An unknown item id falls back to a default IItem, so the drawing goes on without a table row.
  const IItem row = ItemSetMsgCtrl::GetItemTableData(itemId).value_or(IItem{});
  const bool strengthens = ItemSetMsgCtrl::GetItemType(itemId) == CommonEnum::EquipLevelUpMaterType;
  // Strengthening materials take their picture from the public resources, other items from the
  // item icons.
  ui.Icon(strengthens ? UITool::GetPublicRes(row.icon) : UITool::GetItemIcon(row.icon));
  ui.Page("colorQuality", row.quality);
}

void EquipItem::ShowPiece(const ServerEquipData& piece) const {
  ui.Icon(piece.mainData ? UITool::GetEquipIcon(piece.mainData->icon) : "");
  ui.Page("star", piece.star()).Page("colorQuality", piece.colorQuality());
  // Level 0 hides the badge; from level 1 on it reads "+1" and so forth.
  ui["levelBg"].Show(piece.level() >= 1);
  ui["level"].Text(piece.level() >= 1 ? Format("+{0}", piece.level()) : "");
  ui["equiTips"].Icon(SuitBadge(piece.suitId()));
}

void EquipItem::ShowHero(bool shown) {
  const std::string head = shown && equip ? UITool::GetHeroIcon(GetEquipedHeroIcon(*equip)) : "";
  ui["headIcon"].Show(shown).Icon(head);
  // The page follows the portrait, not the wearer: with shown false it is "noequipe" even for a
  // piece that is worn.
  ui.Page("state", head.empty() ? "noequipe" : "equiped");
}

void EquipItem::ShowTip() const {
  // Materials have no tip of this kind, and an empty icon has nothing to show.
  if (!equip || equip->isMateri()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::EquipTipWindow, EquipTipWindowArgs{.equip = equip});
}

void EquipItem::TapForTip() {
  // The entry is read at the tap, not now, so a later Init needs no new connection.
  ui.Click([this] { ShowTip(); });
}

void EquipItem::HoldForTip() {
  // The holding time is read once, when the gesture is connected.
  const float seconds = ConstantDataTool::GetFloatVal("battle_icon_show_skill");
  OnHoldForTip(
      ui, [this] { ShowTip(); }, seconds);
}

}  // namespace vextor
