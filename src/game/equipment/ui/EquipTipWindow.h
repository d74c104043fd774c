// The popups that show a piece of equipment: to a hero, beside what it wears and with the actions; or as an item.
#pragma once

#include "game/bag/ui/ItemTipWindows.h"
#include "game/equipment/ui/EquipTip.h"

namespace vextor {

class NormalHero;

/// Where the tip stands when there is no hero.
enum class EquipTipPos { BAG, OTHER };

struct EquipTipWindowArgs {
  EquipPtr equip;
  std::shared_ptr<NormalHero> hero;  ///< who would put it on
  EquipMenu menu = EquipMenu::Details;
  Node btn;                   ///< unselected when the popup closes or shows another piece
  bool isSecretShow = false;  ///< a find of the secret area: the tip stays where the layout has it
  EquipTipPos type = EquipTipPos::BAG;
};

/// An opener may put it into a page, and change its order, the tap of "bg" and the tip's pages: the next opening sets
/// them back.
class EquipTipWindow : public EnforceWindowOf<EquipTipWindowArgs> {
 public:
  EquipTip& GetCurEquipTip() const { return ui["curEquip"].As<EquipTip>(); }

 private:
  void OnInit() override;
  void OnHide() override;
  void Refresh() override;
  void ShowCompared(const EquipPtr& worn);
  /// What the hero wears where the piece belongs.
  EquipPtr Worn() const;

  void PutOn();
  void Replace();
  void TakeOff();
  void Upgrade();

  Vec2 initPos_;
  Node compared_, button_;
};

class TipEquipWindow : public ItemTipPopup {
  void OnInit() override;
  void OnShown() override {}
  void Fill(const ClientItemData& piece) override;
};

}  // namespace vextor
