// What a role wins. Each function changes its belongings and adds the gain to the rewards of a reply.
#pragma once

#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"
#include "practice/server/Player.h"

namespace vextor {

struct LevelInfoData;
}

namespace vextor::practice {

/// A currency, a material, a skin or equipment.
void GiveItem(Player& player, int id, int count, rewardsInfo& rewards);

/// What the box is sure to hold; nothing for a box that the table lacks.
void GiveBox(Player& player, int boxId, rewardsInfo& rewards);

/// The level's experience for everybody in the team. Gives the units as they are now.
HeroAttrInfo GiveExperience(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards);

}  // namespace vextor::practice
