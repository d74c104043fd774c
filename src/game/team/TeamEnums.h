// The teams that a player keeps.
#pragma once

#include <cstdint>

namespace vextor {

/// The key under which a team is stored.
enum TeamTag : int32_t {
  TEAM_TAG_NONE = 0,  // as the main team: none chosen yet
  TEAM_TAG_ONE = 1,
  TEAM_TAG_TWO = 2,
  TEAM_TAG_THREE = 3,
  TEAM_TAG_FOUR = 4,
  TEAM_TAG_PVC_DEFENSE = 5,  // defends the player in the arena
};

}  // namespace vextor
