// Tells when stamina comes back, beside the counter that was tapped.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/TipArgs.h"

namespace vextor {

class TipStrengthTimeWindow : public EnforceWindowOf<TipStrenghArg> {
  void OnInit() override { Content("CommonTools", "StrengthTip"); }
  void OnShown() override;
  void Refresh() override;
  Routine CountDown() const;
  void RefreshTime() const;
};

}  // namespace vextor
