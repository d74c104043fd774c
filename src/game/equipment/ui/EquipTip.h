// The details of one piece of equipment, with the buttons for what can be done with it.
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ServerEquipData.h"

namespace vextor {

struct EquipSuitData;

/// The pages of the tip's controller "menu".
enum class EquipMenu { Details, Compared, Actions };

class EquipTip : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/EquipTip";

  /// `replace`: the hero wears another piece in its place.
  void Init(EquipPtr piece, EquipMenu menu = EquipMenu::Details, bool replace = false);

  EquipPtr curEquip;
  Action onPuton, onUninst, onUpgrade, onReplace;
  Action onQuickOnSell;  ///< the sale has been sent

 private:
  void OnInit() override;
  void ShowTalent() const;
  void QuickOnSell();
};

/// What a suit gives, and whether enough of it is worn.
class EquipSuitProperty : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/EquipSuitProperty";

  void Init(const EquipSuitData& suit, bool unlocked);
};

}  // namespace vextor
