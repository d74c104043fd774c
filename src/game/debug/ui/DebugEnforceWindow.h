// The developers' popup, which starts the test battle.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

class DebugEnforceWindow : public EnforceWindow {
  void OnInit() override;
};

}  // namespace vextor
