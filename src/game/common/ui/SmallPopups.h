// The popups that say or ask one thing.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/common/Help.h"
#include "game/common/Prompt.h"

namespace vextor {

class ExplainTipWindow : public EnforceWindowOf<ExplainTipWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

/// A banner that removes itself. Several may play at once.
class PromptWindow : public EnforceWindowOf<PromptWindowArgs> {
  void OnInit() override;
  void Refresh() override;
};

}  // namespace vextor
