// The menu beside another player's head. For a member of the player's guild it has what the player's role allows.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/friend/PlayerInfoWindowArgs.h"
#include "game/guild/ui/GuildMemberMenu.h"

namespace vextor {

/// Each button holds its action and whom it is for.
class PlayerInfoWindow : public EnforceWindowOf<PlayerInfoWindowArgs> {
  void OnInit() override;
  void Refresh() override;

  void AddOption(std::string_view key, Action action) const;
  void AddGeneralOptions();
  void PlaceMenu() const;

  /// For a dialog's answer: does that, and closes the menu if it is still the same opening.
  Action AndClose(Action action);

  Node view_;
  Vec2 home_;  // where the layout has it
  std::optional<GuildMemberMenu> guild_;
};

}  // namespace vextor
