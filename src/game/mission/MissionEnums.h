// The protocol's enums of mission.
#pragma once

#include <cstdint>

namespace vextor {

enum activeBoxState : int32_t {
  ACTIVEBOXSTATE_LOCK = 0,
  ACTIVEBOXSTATE_CANNOTOPEN = 1,
  ACTIVEBOXSTATE_CANOPEN = 2,
  ACTIVEBOXSTATE_HAVEOPEN = 3,
};

enum ActivityMissionRefresh : int32_t {
  AMR_NONE = 0,
  AMR_DAILY = 1,
};

enum missionstate : int32_t {
  MISSION_WAITONSHELF = 0,
  MISSION_OFFSHELF = 1,
  MISSION_ONSHELF = 2,
  MISSION_COMPLETE = 3,
};

enum MissionSubType : int32_t {
  MISSIONSUBTYPE_NORMAL = 0,
  MISSIONSUBTYPE_HEROMANUALS = 1,
  MISSIONSUBTYPE_PLOT = 2,
};

enum MissionTypes : int32_t {
  MISSIONTYPE_DAILY = 1,
  MISSIONTYPE_GROWTH = 2,
  MISSIONTYPE_GUIDE = 3,
  MISSIONTYPE_ACTIVITY = 4,
  MISSIONTYPE_WEEKLY = 5,
  MISSIONTYPE_GUILD = 6,
};

}  // namespace vextor
