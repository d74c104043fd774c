// The confirm dialog: a message with one or two buttons, perhaps a check box and some items.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/WarningWindowArg.h"

namespace vextor {

class WarningWindow : public EnforceWindowOf<WarningWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void OnConfirmButton();
  void OnCancelButton();
};

}  // namespace vextor
