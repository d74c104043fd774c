// What the popups after the first result of a draw are opened with.
#pragma once

#include "game/rewards/RewardRecords.h"

namespace vextor {

struct GachaMultResultWindowArgs {
  std::vector<HeroInfo> heroList;
  int pre_pyramid_stall = 0;  ///< the pity before the draw
  int pre_pyramid_num = 0;
  int issecurity = 0;
  bool baodi10 = false;
  rewardsdata reward;
};

struct GachaPortraitRewardWindowArg {
  std::vector<itemInfo> itemList;
};

}  // namespace vextor
