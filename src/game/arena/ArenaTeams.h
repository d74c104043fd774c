// The teams of the arena: what its team windows are set up with, and who stands on the other side.
#pragma once

#include "game/arena/ArenaWindowArgs.h"
#include "game/team/TeamSetup.h"

namespace vextor {

// All but the player's own team, which depends on the window.
TeamSetup SetupOf(const ArenaFightArgs& fight);
TeamSetup SetupOf(const CoachFightArgs& fight);

/// Its start stores the team, if that has been changed.
TeamSetup DefenceSetup();

/// The player's own units among these guids, the heroes without gaps.
Lineup OwnLineup(const TeamInfo& team);

/// The last wave of that level.
std::vector<Foe> RobotsOfLevel(int levelId);

}  // namespace vextor
