// Who goes into a fight of the expedition, and against whom.
#pragma once

#include "game/expedition/ExpeditionTeamArgs.h"
#include "game/team/TeamSetup.h"

namespace vextor {

/// From a copy of team one, without its fallen and the heroes who are too low.
TeamSetup ExpeditionSetup(const ExpeditionTeamArgs& fight);

}  // namespace vextor
