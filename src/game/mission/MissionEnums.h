// The kinds and states of missions, and of the chests that activity points open.
#pragma once

#include <cstdint>

namespace vextor {

/// Where a mission belongs; the mission table's missiontype.
enum MissionTypes : int32_t {
  MISSIONTYPE_DAILY = 1,
  MISSIONTYPE_GROWTH = 2,
  MISSIONTYPE_GUIDE = 3,
  MISSIONTYPE_ACTIVITY = 4,
  MISSIONTYPE_WEEKLY = 5,
  MISSIONTYPE_GUILD = 6,
};

/// Above 0, a growth mission counts as an achievement.
enum MissionSubType : int32_t {
  MISSIONSUBTYPE_NORMAL = 0,
  MISSIONSUBTYPE_HEROMANUALS = 1,
  MISSIONSUBTYPE_PLOT = 2,
};

/// Where the player stands with a mission.
enum missionstate : int32_t {
  MISSION_WAITONSHELF = 0,  // not yet available
  MISSION_OFFSHELF = 1,     // done and rewarded
  MISSION_ONSHELF = 2,      // in progress
  MISSION_COMPLETE = 3,     // done; the reward waits
};

/// The state of a chest.
enum activeBoxState : int32_t {
  ACTIVEBOXSTATE_LOCK = 0,  // hidden
  ACTIVEBOXSTATE_CANNOTOPEN = 1,
  ACTIVEBOXSTATE_CANOPEN = 2,
  ACTIVEBOXSTATE_HAVEOPEN = 3,
};

/// Whether an activity's mission returns daily. Nothing uses it.
enum ActivityMissionRefresh : int32_t {
  AMR_NONE = 0,
  AMR_DAILY = 1,
};

}  // namespace vextor
