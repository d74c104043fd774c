#include "game/rewards/RewardPopups.h"

#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

/// A reply may hold a hundred thousand, and the popup keeps what it is given.
rewardsInfo WithoutTheEndless(const rewardsInfo& rewards) {
  const auto first = [](const auto& ofOneKind) {
    constexpr size_t mostShown = 1000;
    return std::vector(ofOneKind.begin(), ofOneKind.begin() + std::min(ofOneKind.size(), mostShown));
  };
  return {first(rewards.items), first(rewards.exp), first(rewards.heroes), first(rewards.godbeasts),
          first(rewards.leaders)};
}

}  // namespace

void ShowRewardWarning(const rewardsdata& reward, Action endEvent) {
  if (!reward.normal.Has()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::RewardWarningWindow,
                              RewardWarningWindowArgs{WithoutTheEndless(reward.normal), std::move(endEvent)});
}

void ShowBoxReward(int dropId) {
  Windows().OpenEnforceWindow(EnforceWindowPage::BoxShowWarningWindow, BoxWarningWindowArgs{.boxId = dropId});
}

}  // namespace vextor
