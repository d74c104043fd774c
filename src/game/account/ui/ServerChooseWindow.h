// The popup in which the player picks a game server.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/account/ServerListDataAgs.h"

namespace vextor {

struct ServerChooseWindowArgs {
  ServerListDataAgs list;
  std::function<void(const serverinfo&)> chosen;
};

class ServerChooseWindow : public EnforceWindowOf<ServerChooseWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
  void List(const std::vector<serverinfo>& servers);
};

}  // namespace vextor
