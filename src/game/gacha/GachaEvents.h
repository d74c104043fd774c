// What the draws' events carry.
#pragma once

#include "game/gacha/GachaEnums.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Of OnGachaRet.
struct GachaRetArgs {
  int pre_pyramid_stall = 0;  ///< the pity fan before the draw: its tier ...
  int pre_pyramid_num = 0;    ///< ... and how far that was filled
  std::vector<HeroInfo> heroes;
  rewardsdata rewards;
  int id = 0;  ///< the pool's; 0 if nobody has asked for the draw
  GachaOpt opt = GACHAOPT_SINGLE;
};

/// Of OnGachaDescriptionRET.
struct GachaDescriptionArgs {
  int id = 0;  ///< the pool's
  std::string description;
};

/// Opens the result of a draw. OnHeroCombine carries one with only the heroes.
struct GachaResultWindowArg {
  bool guide = false;  ///< the tutorial's draw
  int id = 0;          ///< the pool's
  GachaOpt opt = GACHAOPT_SINGLE;
  std::vector<HeroInfo> heroList;
  int pre_pyramid_stall = 0;
  int pre_pyramid_num = 0;
  int issecurity = 0;    ///< 1 or more: the pity fan takes part
  bool baodi10 = false;  ///< the ten-draw's guarantee does
  rewardsdata reward;
};

}  // namespace vextor
