// A dialog that the player taps through, over whatever is on the screen.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/story/ui/DialogPlayer.h"
#include "game/tutorial/GuideWindowArgs.h"

namespace vextor {

class GuideDialogWindow : public EnforceWindowOf<GuideDialogWindowArgs> {
  void OnInit() override;
  void OnHide() override;
  void ShowAgain() override;
  void Refresh() override;
  Routine MarkTarget();

  std::optional<DialogPlayer> player_;
  Node effect_;
};

}  // namespace vextor
