// What other subjects of the practice server need of the plots.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// In all runs that have come to an end.
int PointsFinished(Player& player, int plotId);

}  // namespace vextor::practice
