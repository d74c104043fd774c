// The editor, over a team page or the arena. It works on a copy of a stored team and reports each change at once, but
// the server has it only when it is saved.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/team/ui/SlotPickers.h"

namespace vextor {

class TeamEditWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs& given) override;

  /// Asks first if something is unsaved.
  void Close() override;

 private:
  struct Mode;
  static const Mode& ModeOf(OpenType openType);
  const Mode& CurrentMode() const { return ModeOf(editing_->args.openType); }

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;

  // The team in hand.
  void UpDateCurTeamInfo(TeamTag tag);
  void ShowMainTeam();
  void Redraw();
  void RenderTeamList();
  void SelectionTeam(TeamTag tag);
  void SwitchTo(TeamTag tag);
  void OnChangeName(const EditNameArgs& name);

  void OpenChooser(int pos);
  void CloseChoosers() const { ui.Page("leader", 0).Page("godBeast", 0); }

  // Saving and leaving.
  bool HasUnsavedChanges() const;
  void AskToSave(Action save, Action drop);
  void Save(std::optional<TeamTag> thenSwitchTo = {});
  void OnUnpdateTeam(const TeamInfo& accepted);
  void Leave();
  Routine Closing();

  /// A team on its way to the server.
  struct Submitted {
    TeamInfo team;
    std::optional<TeamTag> thenSwitchTo;  // else the editor closes
  };

  std::optional<TeamStage> stage_;
  std::optional<TeamEditing> editing_;
  std::unique_ptr<SlotPicker> picker_;  // null while there is nothing to edit
  std::optional<Submitted> submitted_;
  TeamTag lastTapped_ = TEAM_TAG_NONE;
  RoutineHandle closing_;
};

}  // namespace vextor
