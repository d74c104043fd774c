// What the missions' events carry.
#pragma once

#include "game/mission/ServerMissionData.h"

namespace vextor {

/// Of OnCommitMissionRET and OnPushMissionRET: which lists must be drawn again.
struct UpdateMissionRETEventAgs {
  bool dailyChanged = false;
  bool grownChanged = false;  ///< also with the archive's missions
  bool achievsChanged = false;
  bool activityChanged = false;
  std::vector<MissionPtr> guideChanged;
};

}  // namespace vextor
