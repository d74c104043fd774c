// The protocol's enums of team.
#pragma once

#include <cstdint>

namespace vextor {

enum TeamTag : int32_t {
  TEAM_TAG_NONE = 0,
  TEAM_TAG_ONE = 1,
  TEAM_TAG_TWO = 2,
  TEAM_TAG_THREE = 3,
  TEAM_TAG_FOUR = 4,
  TEAM_TAG_PVC_DEFENSE = 5,
};

}  // namespace vextor
