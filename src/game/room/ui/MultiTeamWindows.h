// The page and the popup on which the players of a room choose their heroes together. Both take MultiTeamArgs.
#pragma once

#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

class MultiPVETeamSelectionWindow : public TeamPage {
 public:
  void InitData(const EventArgs& args) override;
};

class MultiTeamSelectionWindow : public TeamPopup {
 public:
  MultiTeamSelectionWindow() : TeamPopup({.package = "MultiTeamSelectionWindow"}) {}

  void SetData(const EventArgs& args) override;
};

}  // namespace vextor
