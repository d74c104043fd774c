// The confirm dialog: a message with one or two buttons, perhaps a check box and some items.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/WarningWindowArg.h"

namespace vextor {

/// Where a tick in the check box is kept for the player, whose door says so.
struct TickMemory {
  std::function<void(const std::string& text, bool ticked)> keep;
};

class WarningWindow : public EnforceWindowOf<WarningWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void OnConfirmButton();
  void OnCancelButton();
};

}  // namespace vextor
