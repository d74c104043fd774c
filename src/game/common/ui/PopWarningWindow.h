// The toast: one line that comes and goes by itself.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/WarningWindowArg.h"

namespace vextor {

class PopWarningWindow : public EnforceWindowOf<WarningWindowArg> {
  void OnInit() override;
  void Refresh() override;

  Routine ComeAndGo();

  RoutineHandle showing_;
};

}  // namespace vextor
