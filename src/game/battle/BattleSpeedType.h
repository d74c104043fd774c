// How fast a battle plays.
#pragma once

namespace vextor {

enum class BattleSpeedType { BattleSpeed_1 = 1, BattleSpeed_2, BattleSpeed_Max };

}  // namespace vextor
