// What the leader's windows ask of tables and mirror together.
#pragma once

#include "game/unit/ServerHeroData.h"

namespace vextor {

// The leader that the player has chosen: null and -1 while there is none.
LeaderPtr GetMainLeaderHero();
int GetMainLeaderHeroIndex();  ///< in GetLeaderHeroList()

/// The chosen one, or else the first: whom the page shows and a reply without a leader is about.
LeaderPtr LeaderInOffice();

int64_t GetPlayerLeaderLightPoint();

/// Whether it is a skill that the leader has gained and the player has not looked at.
bool LeaderSkillChange(int skillId, int leaderId);

}  // namespace vextor
