// The page and the popup from which a player sets out alone. Their records are in SecretAreaTeamArgs.h.
#pragma once

#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {

struct SecretareaMapResTableData;

class SecretAreaTeamWindow : public TeamPage {
 public:
  void InitData(const EventArgs& args) override;
};

class SecretAreaSingleTeamSelectionWindow : public TeamPopup {
 public:
  SecretAreaSingleTeamSelectionWindow() : TeamPopup({.package = "SecretAreaWindow"}) {}

  void SetData(const EventArgs& args) override;
};

/// On a team page, in place of the enemies. Without a map nothing changes.
void ShowMapStory(const Node& page, const SecretareaMapResTableData* map);

}  // namespace vextor
