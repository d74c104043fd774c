// The page and the popup on which the team is changed in a rest room. Both take RestRoomTeamArgs.
#pragma once

#include "game/secretarea/ui/team/SecretAreaMultiTeamSelectionWindow.h"
#include "game/team/ui/TeamPage.h"

namespace vextor {

class SecretAreaRestRoomTeamWindow : public TeamPage {
 public:
  void InitData(const EventArgs& args) override;
  /// Back to the room, and its bar.
  void Close() override;
};

class SecretAreaRestRoomiTeamSelectionWindow : public TeamPopup {
 public:
  SecretAreaRestRoomiTeamSelectionWindow() : TeamPopup(sharedRunTeamLayout) {}

  void SetData(const EventArgs& args) override;
  void Close() override;
};

}  // namespace vextor
