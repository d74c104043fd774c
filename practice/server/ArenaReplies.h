// Where a role stands in the arena.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

int ArenaScoreOf(Player& player);
/// A PVCClassTableData row.
int ArenaTierOf(int score);

}  // namespace vextor::practice
