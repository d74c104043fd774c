// Asks whether to leave a battle, and tells what is at stake: the level's stars, and what is given back.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/battle/BattleExits.h"

namespace vextor {

class BattleWarningWindow : public EnforceWindowOf<BattleWarningWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  /// Tells whether the level has any.
  bool ShowStarConditions() const;
  void OnConfirmButton();
  void OnCancelButton();
};

}  // namespace vextor
