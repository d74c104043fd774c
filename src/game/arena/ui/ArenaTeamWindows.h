// The team page and the team popup, as the arena opens them: with the records of ArenaWindowArgs.h.
#pragma once

#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

class TeamPvcPVESelectionWindow : public TeamPage {
 public:
  void InitData(const EventArgs& args) override;
};

/// Against another player.
class TeamPvcSelectionWindow : public TeamPopup {
 public:
  TeamPvcSelectionWindow();
  void SetData(const EventArgs& args) override;
};

/// Against a coach.
class TeamMatchSelectionWindow : public TeamPopup {
 public:
  TeamMatchSelectionWindow();
  void SetData(const EventArgs& args) override;
};

/// It fills itself with the team that defends the player.
class DefenceSelectionWindow : public TeamPopup {
 public:
  DefenceSelectionWindow();
  void SetData(const EventArgs&) override;
};

}  // namespace vextor
