// The order in which pages list units.
#pragma once

#include "game/unit/ServerHeroData.h"

namespace vextor {

/// The best first: by star, quality, level and config id.
void SortForList(std::vector<HeroPtr>& heroes);
void SortForList(std::vector<LeaderPtr>& leaders);

}  // namespace vextor
