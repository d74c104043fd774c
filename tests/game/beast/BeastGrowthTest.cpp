#include "framework/tables/TextTables.h"
#include "game/bag/ServerBagData.h"
#include "game/beast/BeastGrowth.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class BeastGrowth : public MirrorTest {
 protected:
  const LoadedTable<GodbeastDataSet> table{R"({
      "godbeastList": [{"id": 1, "whetherOpen": 1}, {"id": 2, "whetherOpen": 1, "levelMax": 9, "godbeastEquip": [10, 11, 12, 13]},
                       {"id": 3}, {"id": 4, "whetherOpen": 1}],
      "GodbeastEquipmentList": [{"id": 10, "Property": [1, 2, 3]}, {"id": 11, "Property": [3]}],
      "GodbeastExpList": [{"id": 10005, "HP": 7, "ATK": 1, "DEF": 2}, {"id": 10006, "HP": 9, "ATK": 4, "DEF": 2},
                          {"id": 11004, "DEF": 16, "SPEED": 3}],
      "GodbeastExpConfigList": [{"id": 6, "expNum": 90}]})"};
};

TEST_F(BeastGrowth, EachEntryOfTheListCarriesItsOwnBeast) {
  for (const int id : {4, 3, 2}) Mirror<ServerHeroData>().UpdateGodBeastInfo({.config_id = id, .guid = 100 + id});
  std::vector<std::pair<int, int64_t>> listed;
  for (const BeastEntry& entry : BeastRoster()) listed.emplace_back(entry.row->id, entry.guid);
  EXPECT_EQ(listed, (decltype(listed){{2, 102}, {4, 104}, {1, 0}}));
}

TEST_F(BeastGrowth, APartCannotPassTheBodyAndEachShowsWhatItGains) {
  using enum BeastSlot::State;
  const GodBeast beast({.config_id = 2, .level = 5, .equip_levels = {4, 5}});
  const auto parts = BeastSlot::PartsOf(beast);
  ASSERT_EQ(parts.size(), 3u);
  EXPECT_EQ(std::tuple(parts[0].state, parts[1].state, parts[2].level), std::tuple(Normal, Limit, 0));
  EXPECT_EQ(parts[0].NextStep(), (BeastSlot::Step{ATE_DEFENCE, 16, 0})) << "the third of the list is defence";
  EXPECT_EQ(BeastSlot::BodyOf(beast).NextStep(), (BeastSlot::Step{ATE_ATTACK, 1, 4}));

  const GodBeast grown({.config_id = 2, .level = 9, .equip_levels = {9, 9, 9}});
  EXPECT_EQ(BeastSlot::PartsOf(grown)[0].state, Max);
  EXPECT_EQ(WhyNoPartRises(grown), "GBAE_ALL_LEVEL_IS_GODBEASTLEVEL");
  EXPECT_EQ(NewsOfParts(grown, {9, 9, 9}), "");
}

TEST_F(BeastGrowth, ALevelGainedIsNewsWhereTheNextHasNotBegun) {
  const LoadedTable<DescriptionDataSet> texts(R"({"clientDescriptionList": [
      {"id": "GODBEAST_CORE_UPGRADE", "DescriptionText": "from {2} to {3}"},
      {"id": "GBAE_NOENOUGH_EXP", "DescriptionText": "{0} short"}]})");
  const GodBeast fresh({.config_id = 2, .level = 6}), begun({.config_id = 2, .level = 6, .exp = 30});
  EXPECT_EQ(NewsOfBody(fresh, 5), "from 1 to 4");
  EXPECT_EQ(NewsOfBody(begun, 5), "60 short");
  EXPECT_EQ(NewsOfBody(fresh, 6), "90 short") << "nothing has risen";
}

TEST_F(BeastGrowth, ARecipeGoesAsFarAsMaterialAndGoldPay) {
  constexpr int herb = 46'001'001;
  Mirror<ServerBagData>().SetItem({.id = herb, .nums = 10});
  Me().gold = 500;
  for (const auto& [gold, times] : {std::pair(100, 3), {250, 2}, {501, 0}, {0, 0}})
    EXPECT_EQ(TimesAffordable({.compMaterial = herb, .compMaterialNum = 3, .payNum = gold}), times) << gold;
}

}  // namespace
}  // namespace vextor
