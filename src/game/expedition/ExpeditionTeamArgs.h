// What the expedition's popups are opened with.
#pragma once

namespace vextor {

struct ExpedtionLevelArgs {
  int islandId = 0;
};

struct ExpeditionTeamArgs {
  int levelId = 0;   ///< a LevelInfoData
  int islandId = 0;  ///< the island's place in its table, from 1
  int islandLevelId = 0;
};

}  // namespace vextor
