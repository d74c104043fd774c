// The endless tower's page: its floors by layers, the highest on top, and the one that is selected.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/tower/TowerEnums.h"

namespace vextor {

class TowerStageDetail;

class InfiniteTowerWindow : public PageWindow {
  void OnInit() override;
  void BindPanels();
  void DoShowAnimation() override;
  void OnShown() override;
  void OnHide() override;
  void InitData(const EventArgs&) override { ui.Page("window", "main"); }
  /// The tutorials wait for Guide_Tower_Finish.
  void Announce() override {}
  Routine Entrance();

  Node LayerList() const { return ui["LayerList"]; }
  TowerStageDetail& Detail() const;

  void OnRefreshInfiniteTower();
  void RefreshTower();
  void ShowTimeLeft() const;
  /// Selects the stage and brings it into view.
  void GoToStage(int stage);
  void OnClickStageBtn(int stageNum);
  void OnChangeDifficulty();
  void JumpTo(InfiniteTowerDifficulty difficulty);
  /// After a won fight: the floor is stamped, the next one opens and is selected.
  Routine PlayAnim(std::string_view state);

  RoutineHandle afterBattle_;
};

}  // namespace vextor
