// What the page is opened with on which the players of a room choose their heroes together.
#pragma once

#include <cstdint>
#include <vector>

namespace vextor {

struct MultiTeamArgs {
  int instanceId = 0;  ///< a challenge instance
  int levelId = 0;
  std::vector<int64_t> fighters;  ///< the players, by their places
  int64_t roomGuid = 0;
  int roomServerId = 0;
};

}  // namespace vextor
