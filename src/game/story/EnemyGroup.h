// The enemies of a battle as scripts know them.
#pragma once

#include <array>
#include <vector>

#include "game/story/LevelTables.h"

namespace vextor {

/// Empty places count.
struct BattleEnemyWave {
  int id = 0;  ///< its row's
  int battleGroup = 0;
  std::array<BattleEnemyInfo, 6> enemyList;
};

struct EnemyGroup {
  std::vector<BattleEnemyWave> waveList;
};

/// In the order in which they come.
EnemyGroup EnemyGroupOf(RowSpan<LevelBattleData> waves);

}  // namespace vextor
