// A right click on a fighter shows its attributes in a panel, and a tap on one of its buffs that buff in another.
#pragma once

#include "game/debug/TestInfoManager.h"
#include "game/debug/ui/ToolWindow.h"

namespace vextor {

class Avatar;

class AttTestWindow : public ToolWindow {
 public:
  AttTestWindow();

  TestInfoManager info;

 private:
  void ShowFighter(const Avatar& avatar);
  void ShowBuff(const BuffTableData& buff);
  void Drag(const Node& panel);

  Subscription clicks_, dragging_;
};

}  // namespace vextor
