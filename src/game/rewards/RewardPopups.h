// Opens the popups that celebrate a reward or preview a box.
#pragma once

#include "engine/Signal.h"
#include "framework/tables/BoxShowItem.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

struct RewardWarningWindowArgs {
  rewardsInfo rewards;
  Action endEvent;  ///< once, when the player has closed the popup
};

/// Shows the `normal` part. Without one nothing opens, and `endEvent` never runs.
void ShowRewardWarning(const rewardsdata& reward, Action endEvent = {});

struct BoxWarningWindowArgs {
  int boxId = 0;      ///< a DropBoxTableData; 0 shows `rewardList`
  std::string words;  ///< above the items
  bool useDoubleList = false;
  std::vector<BoxShowItem> rewardList;
};

void ShowBoxReward(int dropId);

}  // namespace vextor
