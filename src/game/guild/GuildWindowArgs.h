// What the guilds' popups are opened with.
#pragma once

#include <functional>

namespace vextor {

struct ChangeIconWindowArgs {
  int selectIconId = 0;                        ///< the one in use
  std::function<void(int)> SelectIconHandler;  ///< is told the choice when the player saves it
};

}  // namespace vextor
