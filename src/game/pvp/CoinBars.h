// What the result of a ranked match says about its coins.
#pragma once

#include <optional>

#include "game/pvp/PvpMessages.h"

namespace vextor {

struct CoinBars {
  /// None if the rewards hold items, but none that is shown.
  static std::optional<CoinBars> Of(const rewardsInfo& rewards, const GameMessage_GCPVPFightResultRET& verdict);

  std::string add = "+0";
  int64_t before = 0;             ///< the week's coins before this fight
  int64_t week = 0;               ///< after it, up to the limit
  int64_t limit = 9'999'999'999;  ///< of the tier
};

}  // namespace vextor
