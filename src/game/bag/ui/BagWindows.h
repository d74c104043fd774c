// The popups of a bag that is too small.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/bag/BagExtension.h"

namespace vextor {

/// Sells the next step of a bag.
class BagextensionWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& args) override;

  void OnOK();

  int bagType_ = 0;  // stays when it is opened without a record
};

/// A bag is full: go on all the same, extend it, or tidy it up.
class HeroEquiBagExtendWindow : public EnforceWindowOf<WarningHeroEquiBagExtendWindowArg> {
  void OnInit() override;
  void Refresh() override;

  void GoClearHeroEquip() const;
};

}  // namespace vextor
