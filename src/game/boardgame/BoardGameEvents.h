// What the board game's events carry.
#pragma once

#include "game/boardgame/BoardGameMessages.h"

namespace vextor {

/// Of OnGetMonopolyDice: one roll. One that was refused has touched no cells.
struct MonopolyStepArgs {
  int dicepoint = 0;
  int currentIndex = 0;
  std::vector<MTouchCell> touchCells;  ///< in the order in which they take effect
};

}  // namespace vextor
