// The result's rewards: the currencies beside the banner, and what comes out of the box.
#pragma once

#include "engine/ui/Node.h"
#include "game/battle/BattleGains.h"

namespace vextor {

/// Each cell also names what the extra rewards add to its currency.
void ShowFixedRewards(const Node& list, const BattleGains& gains);

/// A tap on an icon opens its tip.
void ShowBoxRewards(const Node& list, const RewardGroup& rewards);

}  // namespace vextor
