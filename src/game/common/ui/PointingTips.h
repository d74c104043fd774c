// The two tips that stand at a place on the screen: when stamina comes back, and any text.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/RemainTimeCounter.h"
#include "game/common/TipArgs.h"

namespace vextor {

class TipStrengthTimeWindow : public EnforceWindowOf<TipStrenghArg> {
  void OnInit() override { Content("CommonTools", "StrengthTip"); }
  void OnShown() override;
  void Refresh() override;
  void Update() override;
  void RefreshTime();

  std::optional<RemainTimeCounter> nextCounter_, fullCounter_;
};

class TipCommonWindow : public EnforceWindowOf<TipCommonArg> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
