// The popup that celebrates a reward, and the one that shows what a box holds; RewardPopups.h opens them.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {

class RewardWarningWindow : public EnforceWindowOf<RewardWarningWindowArgs> {
  void OnInit() override;
  void Refresh() override;
  void ShowEffect() const;
};

class BoxShowWarningWindow : public EnforceWindowOf<BoxWarningWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
