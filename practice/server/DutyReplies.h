// What other subjects of the practice server need of the guild's duty.
#pragma once

#include "practice/server/MissionReplies.h"

namespace vextor::practice {

/// Of a guild that has just been founded: nobody has done anything yet.
void BeginFirstDuty(Player& player);

/// As CountDeed, also for the errand that asks for such deeds.
void CountDeedAndErrand(Player& player, Deed deed);

/// On the level that a clue names it brings the duty nearer to its end.
void CountVictoryForDuty(Player& player, int levelId);

}  // namespace vextor::practice
