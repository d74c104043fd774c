// What the expedition's team popup is opened with.
#pragma once

namespace vextor {

struct ExpeditionTeamArgs {
  int levelId = 0;   ///< a LevelInfoData
  int islandId = 0;  ///< the island's place in its table, from 1
  int islandLevelId = 0;
};

}  // namespace vextor
