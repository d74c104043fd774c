// What the draws' events carry.
#pragma once

#include "game/bag/RewardRecords.h"

namespace vextor {

/// Of OnGachaRet.
struct GachaRetArgs {
  int pre_pyramid_stall = 0;  ///< the pity fan before the draw: its tier ...
  int pre_pyramid_num = 0;    ///< ... and how far that was filled
  std::vector<HeroInfo> heroes;
  rewardsdata rewards;
};

/// Of OnGachaDescriptionRET.
struct GachaDescriptionArgs {
  int id = 0;  ///< the pool's
  std::string description;
};

}  // namespace vextor
