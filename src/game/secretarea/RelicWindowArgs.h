// What the relics' windows are opened with, and what their events carry.
#pragma once

#include "game/rewards/RewardRecords.h"
#include "game/secretarea/RelicRecords.h"

namespace vextor {

/// Of a cabinet that is opened during a run. Outside one it takes nothing.
struct HalidomBagWindowArgs {
  int serverId = 0;
  float remainTime = 0;  ///< seconds left in the room
};
using HalidomBagWindowNewArgs = HalidomBagWindowArgs;

struct HalidomRewardWindowArgs {
  std::vector<HalidomProcessRes> process;
};

/// Of OnSecretAreaLuckDrawRET, which a script posts.
struct LuckDrawRETAgs {
  std::vector<HalidomProcessRes> process;
  rewardsInfo rewards;
  int type = 0, count = 0;  ///< by these the script finds the result on the disc
};

}  // namespace vextor
