// The popups on the way into a fight: an island's levels and chest, its offer of buffs, and the team.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/expedition/ExpeditionTeamArgs.h"
#include "game/expedition/ui/BuffCards.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

struct AnabasisInstanceDataTable;

/// It is unseen until the island's offer has come.
class LevelWindow : public EnforceWindowOf<ExpedtionLevelArgs> {
  void OnInit() override;
  void OnHide() override { buffs_.Close(); }
  void Refresh() override;

  const AnabasisInstanceDataTable* Island() const;
  void InitIsland(const AnabasisInstanceDataTable& island);
  void RfreshBoxButton();
  void RefreshBuffList();

  BuffPanel buffs_{*this};
};

/// The offer of the current island.
class DrawCardWindow : public EnforceWindow {
  void OnInit() override { Content("ExpeditionWindow", "DrawCardWindow"); }
  void SetData(const EventArgs&) override;
};

/// Opened with ExpeditionTeamArgs.
class ExpeditionTeamSelectionWindow : public TeamPopup {
 public:
  ExpeditionTeamSelectionWindow() : TeamPopup({"ExpeditionWindow"}) {}
  void SetData(const EventArgs& args) override;
};

}  // namespace vextor
