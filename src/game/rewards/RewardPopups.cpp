#include "game/rewards/RewardPopups.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void ShowRewardWarning(const rewardsdata& reward, Action endEvent) {
  if (!reward.normal.Has()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::RewardWarningWindow,
                              RewardWarningWindowArgs{*reward.normal, std::move(endEvent)});
}

void ShowBoxReward(int dropId) {
  Windows().OpenEnforceWindow(EnforceWindowPage::BoxShowWarningWindow, BoxWarningWindowArgs{.boxId = dropId});
}

}  // namespace vextor
