// The full-screen team window of every mode. It changes nothing itself: that is done in the editor, which opens over
// it. It is opened with a TeamSetup, or with LevelTeamArgs.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/team/TeamEvents.h"
#include "game/team/ui/LevelPanel.h"

namespace vextor {

class TeamPage : public PageWindow {
 public:
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void Close() override;
  bool ReturnsAfterBattle() const override { return false; }
  void OnReconnect() override { Dispose(); }

  // For scripts. Both change only what the stage shows.
  void AsynShowHero() { selection_->stage.GrowLastFigure(); }
  /// The player's own hero, or nobody, stands in for the story's until the next drawing.
  void ChangeSotryHero();

 private:
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;

  void Draw();
  void RenderTeamList();
  void OnFrame(int pos);
  void OpenEditorByType(OpenType openType);
  void OnChangeSelectHero(const TeamEditorChangeHeroArgs& change);
  void OnExitEditor(const ExitEditorMsgArgs& exit);
  void ShowHeads(bool shown);
  void EndEditing();
  bool FollowMainTeam();
  void ShowStoredTeam();
  void TellOfMainTeam();

  std::optional<TeamSelection> selection_;
  std::optional<LevelPanel> panel_;
  std::optional<OpenType> editing_;  // what the editor over this page is open for
  bool movedAside_ = false;
};

}  // namespace vextor
