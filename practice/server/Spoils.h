// What a role wins. Each function changes its belongings and adds the gain to the rewards of a reply.
#pragma once

#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"
#include "practice/server/Player.h"

namespace vextor {

struct LevelInfoData;
}

namespace vextor::practice {

/// How many more of it the role may hold.
int RoomFor(Player& player, int id);

/// A currency, a material, a skin, equipment or a beast. What there is no room for is lost.
void GiveItem(Player& player, int id, int count, rewardsInfo& rewards);

/// What the box is sure to hold, and what comes by chance; nothing for a box that the table lacks.
void GiveBox(Player& player, int boxId, rewardsInfo& rewards, int times = 1);

/// The level's experience for everybody in the team. Gives the units as they are now.
HeroAttrInfo GiveExperience(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards,
                            float times = 1);

/// What every won fight pays by its level's row, raised by the role's buffs: gold, the box and experience.
HeroAttrInfo GiveSpoils(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards,
                        int times = 1);

}  // namespace vextor::practice
