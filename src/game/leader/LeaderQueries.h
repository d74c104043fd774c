// What the leader's windows ask of tables and mirror together.
#pragma once

#include "game/hero/ServerHeroData.h"

namespace vextor {

struct TalentTableData;

// The leader that the player has chosen: null and -1 while there is none.
LeaderPtr GetMainLeaderHero();
int GetMainLeaderHeroIndex();  ///< in GetLeaderHeroList()

/// The chosen one, or else the first: whom the page shows and a reply without a leader is about.
LeaderPtr LeaderInOffice();

int64_t GetPlayerLeaderLightPoint();

/// The talents that its artifact has reached. One that the table lacks is logged and left out.
std::vector<const TalentTableData*> GetLeaderHadTalentsDataByLeaderHero(const LeaderHero& leader);

}  // namespace vextor
