// What other subjects of the practice server need of the guild.
#pragma once

#include "game/rewards/RewardRecords.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// The merit among what the guild has paid is the player's contribution to it.
void CountContribution(Player& player, const rewardsInfo& rewards);

}  // namespace vextor::practice
