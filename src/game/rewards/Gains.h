// What the server has granted goes into the mirror here. Currencies and experience come by pushes of their own.
#pragma once

#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Nothing is refused: what lands in a full bag only shows a toast. The reward popup is the caller's business.
void AddReward(const rewardsdata& reward);
void AddRewardInfo(const rewardsInfo& rewards);

/// The popup first, so that what the rewards themselves open (a skin, a portrait owned twice) lies on top of it.
void ShowAndAddReward(const rewardsdata& reward);

/// The pieces that a hero or a slot has given up: destroyed or back in the bag, as the OptEquipType says.
void SettleEquips(const std::vector<equipInfo>& pieces, int optEquipType);

/// Items that a reply names beside its rewards, with the counts that the server now has.
void UpdataItem(const std::vector<itemInfo>& items);

}  // namespace vextor
