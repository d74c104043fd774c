// The popups about the arena's tiers.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

struct TierProgress;

/// All tiers, with their bands and rewards.
class ArenaDuanInfoWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;
};

/// The end of an arena fight, opened with its GameMessage_GCPVCFightResultRET. Closing it leaves the battle.
class PVCLevelPromoteWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs& args) override;

 private:
  void OnInit() override;
  void Draw(const TierProgress& progress) const;
};

}  // namespace vextor
