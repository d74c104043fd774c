// For testers at a keyboard: Home shows buttons that change and submit the team being edited, and B is the back key.
#pragma once

#include "game/debug/ui/ToolWindow.h"

namespace vextor {

struct KeyEvent;

class TeamTest : public ToolWindow {
 public:
  TeamTest();

 private:
  void OnKey(const KeyEvent& event);

  Subscription keys_;
};

}  // namespace vextor
