// Where a role stands in the ranked matches, and its search for one.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// With the points of the tiers below; the role's own record counts within its tier.
int MatchScoreOf(Player& player);
/// A PVPIntegralRuleTableData row.
int MatchTierOf(int score);

/// For an opponent, if one is under way; the client is told.
void EndSearch(Player& player);

}  // namespace vextor::practice
