// What other subjects of the practice server need of missions.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// Tells the client how the mission stands now, if there is one of that id.
void PushMission(Player& player, int missionId);

}  // namespace vextor::practice
