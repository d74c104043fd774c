// The card that explains an item. It floats over a window until the next touch, or is the content of a tip popup.
#pragma once

#include "game/common/ui/FloatingPanel.h"

namespace vextor {

class ClientItemData;
struct ItemTexts;

class ItemTip : public OnePanel<ItemTip> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/MaterialTip";

  /// Picture, name and description; with `isShowNum`, how many the player has.
  void Init(int itemId, bool isShowNum);

  /// With the icon of its kind, the player's count and the ways to obtain it.
  void ShowInFull(const ClientItemData& data);

  /// `goToShop` is offered for a skin that is on sale. False for an item that is no skin with a card.
  bool ShowSkin(int itemId, Action goToShop);

 private:
  bool ClosesAtAnyTouch() const override { return true; }
  void ShowTexts(const ItemTexts& texts) const;
};

}  // namespace vextor
