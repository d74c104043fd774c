// The popup that raises a piece for gold alone: one attempt, or a run of them that goes on by itself.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/bag/ServerEquipData.h"

namespace vextor {

struct EquipLevelupArgs;

class EquipLevelupWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void OnHide() override;
  void SetData(const EventArgs& given) override;
  void Refresh();
  void ShowSubAttrs();

  void StartRun(int attempts);
  void SendUpgrade();
  void OnLevelUpEquipRET(const EquipLevelupArgs& outcome);
  Routine ShowOutcome(bool success);
  void EndRun();
  void EnableAttempts(bool enabled) const;
  void HideEffects() const;

  EquipPtr equip_;
  int leftCount_ = 0;  // the attempt under way included
  Node newAttr_;       // the row that is being highlighted
  Lifetime attempt_;   // from a request to the end of what its reply shows
};

}  // namespace vextor
