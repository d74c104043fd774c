// The popup in which the members of a team room put the team of a run together. It takes MultiTeamArgs.
#pragma once

#include "game/team/ui/TeamPopup.h"

namespace vextor {

/// The rest room's popup has the same.
inline constexpr TeamPopupLayout sharedRunTeamLayout{"SecretAreaWindow", "MultiTeamSelectionWindow"};

class SecretAreaMultiTeamSelectionWindow : public TeamPopup {
 public:
  SecretAreaMultiTeamSelectionWindow() : TeamPopup(sharedRunTeamLayout) {}

  void SetData(const EventArgs& args) override;

 private:
  void OnInit() override;
};

}  // namespace vextor
