// What the missions' events carry.
#pragma once

#include <memory>
#include <vector>

namespace vextor {

class ServerMissionData;

/// Of OnCommitMissionRET and OnPushMissionRET: which lists must be drawn again.
struct UpdateMissionRETEventAgs {
  bool dailyChanged = false;
  bool grownChanged = false;  ///< also with the archive's missions
  bool achievsChanged = false;
  bool activityChanged = false;
  std::vector<std::shared_ptr<ServerMissionData>> guideChanged;
};

}  // namespace vextor
