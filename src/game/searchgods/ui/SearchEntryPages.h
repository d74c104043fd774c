// The pages that lead into a search, and into one of its fights.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/team/ui/TeamPage.h"

namespace vextor {

/// While no search is under way: what one may bring, and the ticket that it costs.
class PrepositionWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs&) override;
  void OnShown() override;
  void OnStartSearchCtrl();
};

/// Opened with LevelTeamArgs.
class SearchGodsPVETeamWindow : public TeamPage {
  void InitData(const EventArgs& args) override;
};

}  // namespace vextor
