/*
 * Turns the rewards and the verdict of a ranked match into the coin gain, the week's coins before
 * and after it, and the tier's limit.
 */
#include "game/pvp/CoinBars.h"

#include "engine/Format.h"
#include "game/common/CommonEnum.h"
#include "game/pvp/PvpTables.h"

namespace vextor {

std::optional<CoinBars> CoinBars::Of(const rewardsInfo& rewards, const GameMessage_GCPVPFightResultRET& verdict) {
  CoinBars bars{.before = *verdict.weekgold, .week = *verdict.weekgold};
  int tier = verdict.max_duan;
  if (!rewards.items.empty()) {
    const auto gain = std::ranges::find_if(rewards.items, [](const itemInfo& item) {
      return std::ranges::count(CommonEnum::ActiveItemTypeList, item.id / CommonEnum::TypeToItemCof) > 0;
    });
    if (gain == rewards.items.end()) return std::nullopt;
    const int64_t coins = *gain->nums;
    bars.add = Format(coins >= 1 ? "+{0}" : "-{0}", std::abs(coins));
    // The week's total already holds the gain: 500 with 30 won was 470 before.
    bars.before -= std::abs(coins);
    tier = verdict.duanlevel;
  }
  if (const auto* rule = Table<PVPDataSet>().GetPVPIntegralRuleData(tier)) bars.limit = rule->pvpcoin_upper_limit;
  // Capped only after the subtraction above: 1020 with 30 won and a limit of 1000 gives 990 before
  // and 1000 after.
  bars.week = std::min(bars.week, bars.limit);
  return bars;
}

}  // namespace vextor
