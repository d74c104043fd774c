// Where a role stands in the ranked matches.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// With the points of the tiers below; the role's own record counts within its tier.
int MatchScoreOf(Player& player);
/// A PVPIntegralRuleTableData row.
int MatchTierOf(int score);

}  // namespace vextor::practice
