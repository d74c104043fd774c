#include <gtest/gtest.h>

#include "framework/tables/LoadedTable.h"
#include "game/pvp/CoinBars.h"
#include "game/pvp/PvpTables.h"

namespace vextor {
namespace {

TEST(CoinsOfAMatch, AreCountedAgainstTheLimitOfTheTier) {
  const LoadedTable<PVPDataSet> tiers{R"({"PVPIntegralRuleList": [{"id": 2, "pvpcoin_upper_limit": 100}]})"};
  const auto shown = [](const rewardsInfo& rewards) -> std::string {
    const auto bars = CoinBars::Of(rewards, {.duanlevel = 2, .max_duan = 3, .weekgold = 120});
    return bars ? Format("{0}{1} {2}/{3}", bars->before, bars->add, bars->week, bars->limit) : "none";
  };
  const itemInfo gold{.id = 15'000'000, .nums = 9}, coins{.id = 24'000'000, .nums = 5};
  EXPECT_EQ(shown({.items = {gold, coins}}), "115+5 100/100");
  EXPECT_EQ(shown({.items = {gold}}), "none");
  EXPECT_EQ(shown({}), "120+0 120/9999999999");
}

}  // namespace
}  // namespace vextor
