// What the guilds' popups are opened with.
#pragma once

#include <functional>
#include <memory>

namespace vextor {

class GuildDutyData;

/// Of the page of the guild's duty, which then follows the mirror.
struct HunterWindowData {
  std::shared_ptr<GuildDutyData> dutyData;
};

struct ChangeIconWindowArgs {
  int selectIconId = 0;                        ///< the one in use
  std::function<void(int)> SelectIconHandler;  ///< is told the choice when the player saves it
};

}  // namespace vextor
