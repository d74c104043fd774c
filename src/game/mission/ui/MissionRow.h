// What every row of a list of missions shows, whatever its package calls the parts.
#pragma once

#include "engine/ui/Node.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

struct MissionRowParts {
  Node row;  ///< its "state" has the pages: claimed, under way, reward waiting
  Node description, progress, rewards, claim;
};

/// Leaves nothing of the mission that the row showed before.
void FillMissionRow(const ServerMissionData& mission, const MissionRowParts& parts);

}  // namespace vextor
