// The enemies of a battle as scripts know them.
#pragma once

#include <vector>

#include "game/story/LevelTables.h"

namespace vextor {

struct BattleEnemyWave {
  int id = 0;  ///< its row's
  int battleGroup = 0;
  std::vector<BattleEnemyInfo> enemyList;  ///< place by place, six with the empty ones
};

struct EnemyGroup {
  std::vector<BattleEnemyWave> waveList;
};

/// In the order in which they come.
EnemyGroup EnemyGroupOf(RowSpan<LevelBattleData> waves);

}  // namespace vextor
