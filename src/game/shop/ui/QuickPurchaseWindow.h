// The popups for a player who is short of something.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/bag/Shortage.h"

namespace vextor {

struct StaminaBuy;

/// Sells one portion of the item that its IntArg names, at a price that rises with the day's purchases.
class QuickPurchaseWindow : public EnforceWindowOf<IntArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void Buy();
  void OnBuyStaminaRET();
  std::string ItemName() const;

  const StaminaBuy* offer_ = nullptr;  // the row whose price is shown; null when no more may be bought
};

/// Only tells that a currency is short.
class QuickGoToShopWindow : public EnforceWindowOf<WarningGoToShopWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
