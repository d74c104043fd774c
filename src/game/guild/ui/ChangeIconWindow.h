// The guilds' emblems, and the popup in which one is chosen.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/guild/GuildWindowArgs.h"

namespace vextor {

/// An id that the table lacks leaves the picture as it is.
void ShowGuildIcon(const Node& picture, int iconId);

class ChangeIconWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& args) override;

  void Choose(int iconId);
  void Save();

  ChangeIconWindowArgs args_;
  int chosen_ = 0;
  bool ofOwnGuild_ = false;
};

}  // namespace vextor
