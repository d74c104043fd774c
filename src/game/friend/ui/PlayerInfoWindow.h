// The menu beside another player's head. For a member of the player's guild it has what the player's role allows.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/friend/PlayerInfoWindowArgs.h"

namespace vextor {

struct GuildPowerConfigDataTable;
struct guildmemberInfo;

/// Each button holds its action and whom it is for.
class PlayerInfoWindow : public EnforceWindowOf<PlayerInfoWindowArgs> {
  void OnInit() override;
  void Refresh() override;

  void AddOption(std::string_view key, Action action) const;
  void AddGeneralOptions();
  void AddGuildOptions();
  void PlaceMenu() const;

  /// `holders` of `most` are shown unless `most` is 0.
  void AddManageButton(const std::string& title, Action action, int holders = 0, int most = 0);
  void ShowAppointList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers);
  void ShowPunishList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers);
  void ShowSecondList(bool shown);

  /// For a dialog's answer: does that, and closes the menu if it is still the same opening.
  Action AndClose(Action action);

  Node view_;
  Vec2 home_;  // where the layout has it
};

}  // namespace vextor
