// What the player's role allows towards another member of the guild: to appoint, to mute, to expel. It is a part of the
// menu beside that member's head.
#pragma once

#include "engine/ui/Node.h"
#include "game/guild/GuildRecords.h"

namespace vextor {

class EnforceWindow;
struct GuildPowerConfigDataTable;

/// Its options join the child "listOption" of `menu`. Each opens the second list, "guildMangeList".
class GuildMemberMenu {
 public:
  /// `andClose` makes an action close the menu when it is done.
  GuildMemberMenu(EnforceWindow& window, Node menu, std::function<Action(Action)> andClose)
      : window_(window), menu_(std::move(menu)), andClose_(std::move(andClose)) {}

  void AddOptions(int64_t member) const;

  bool ShowsSecondList() const { return menu_.Page("guildManage") == 1; }
  /// While it shows, the back key leads from it to the options.
  void ShowSecondList(bool shown) const;

 private:
  void AddOption(std::string_view key, Action action) const;
  /// `holders` of `most` are shown unless `most` is 0.
  void AddManageButton(const std::string& title, Action action, int holders = 0, int most = 0) const;
  void ShowAppointList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) const;
  void ShowPunishList(const guildmemberInfo& member, const GuildPowerConfigDataTable& powers) const;

  EnforceWindow& window_;
  const Node menu_;
  const std::function<Action(Action)> andClose_;
};

}  // namespace vextor
