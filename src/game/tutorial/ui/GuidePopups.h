// Two small popups: something has opened to the player, and what to do after a lost battle.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/tutorial/GuideWindowArgs.h"

namespace vextor {

class EntranceUnlockWindow : public EnforceWindowOf<EntranceUnlockWindowArgs> {
  void OnInit() override { Content("GuideWindow", "SysUnlockWindow"); }
  void Refresh() override;
};

class FailGuideWindow : public EnforceWindow {
  void OnInit() override;
  void SetData(const EventArgs&) override;
};

}  // namespace vextor
