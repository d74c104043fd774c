// What the tutorials' popups are opened with. Each reports through its `end`, once.
#pragma once

#include <string>

#include "engine/Signal.h"

namespace vextor {

/// Of GuideDialogWindow and SoftGuideDialogWindow.
struct GuideDialogWindowArgs {
  int dialogId = 0;
  Action end;
  std::string targetWin, targetChild;  ///< a node that is spoken of; without one the screen is dimmed
  std::string effect;                  ///< marks that node
};

}  // namespace vextor
