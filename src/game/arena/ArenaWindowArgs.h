// What the arena's windows are opened with.
#pragma once

#include "game/arena/ArenaMessages.h"

namespace vextor {

// These two open the team page, or each its own popup. The page shows the main team; a popup begins from `team`, or
// without one from team one.

struct ArenaFightArgs {
  PVCDefense enemyinfo;
  std::optional<int64_t> revengeGuid;  ///< the PVCRecord that is avenged, if any
  std::optional<TeamInfo> team;
};

struct CoachFightArgs {
  int trainId = 0;
  std::optional<TeamDetailInfo> enemyTeamInfo;
  std::optional<TeamInfo> team;
};

/// Of the page of one coach.
struct ArenaWindowArge {
  PVCTrain PVC_TrainInfo;
};

}  // namespace vextor
