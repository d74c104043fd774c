// The expedition's page: five islands, the buffs won so far, and the reset of the run.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/expedition/ui/BuffCards.h"

namespace vextor {

class ExpeditionWindow : public PageWindow {
  void OnInit() override;
  void OnShown() override;
  void OnHide() override { buffs_.Close(); }

  void InitIsland();
  void RefreshBuffNum();
  void RefreshRestTime();
  void RefeshRes();
  void OpenIsland();

  std::vector<Node> islands_;
  BuffPanel buffs_{*this};
};

}  // namespace vextor
