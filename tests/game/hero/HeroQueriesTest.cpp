#include "game/bag/ServerBagData.h"
#include "game/beast/BeastTables.h"
#include "game/biography/PlotRules.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroQueries.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"
#include "game/unit/UnitLook.h"
#include "game/unit/UnitOrder.h"
#include "game/unit/UnitRequests.h"
#include "tests/support/LogCapture.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class HeroQueries : public MirrorTest {
 protected:
  LoadedTable<HeroDataSet> heroes{R"({
      "heroMainlist": [{"id": 100, "colorQuality": 3, "Skill_1": 5, "Skill_3": 7, "SkillType_3": 2, "Skill_4": -1},
                       {"id": 150, "colorQuality": 3}, {"id": 200, "colorQuality": 4}],
      "heroStarlist": [{"id": 1, "lvLimit": 20}, {"id": 6, "lvLimit": 100}],
      "heroPropertylist": [{"id": 1006100, "ATK": 70, "SPEED": 110, "DEF": 30}],
      "heroCardlist": [{"id": 40, "heroID": 404, "bornStar": 4}],
      "heroPiecelist": [{"id": 41, "heroCardID": 40}, {"id": 42, "heroCardID": 404}]})"};
};

TEST_F(HeroQueries, TheBestHeroComesFirst) {
  std::vector<HeroPtr> list;
  for (const auto& [id, star, level] : {std::tuple(100, 5, 10), {200, 5, 1}, {300, 6, 1}, {150, 5, 10}, {100, 5, 11}}) {
    list.push_back(std::make_shared<NormalHero>(HeroInfo{.config_id = id, .level = level, .star_level = star}));
  }
  const auto before = list;
  SortForList(list);
  EXPECT_THAT(list, ElementsAre(before[2], before[1], before[4], before[3], before[0]));
}

TEST_F(HeroQueries, TheBestAttributesAreListedWithDefenceBeforeSpeed) {
  const auto best = [&](int place) { return heroes->GetProperValueById(100, place); };
  EXPECT_THAT((std::array{best(2), best(3), best(4), best(9)}), ElementsAre(70, 30, 110, 0));

  LogCapture log;
  EXPECT_EQ(heroes->GetProperValueById(150, 2), 0);
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("HeroPropertyTableData is null id : 1506100")));
}

TEST_F(HeroQueries, MissingRowsHaveTheirDefaults) {
  EXPECT_EQ(heroes->GetLimitLevelByStar(3), 99);
  EXPECT_EQ(heroes->GetHeroCardInitLvByPieceId(41), 4);
  EXPECT_EQ(heroes->GetHeroCardInitLvByPieceId(42), 0);
  EXPECT_EQ(heroes->GetHeroNameLvByPieceId(41), "");
}

TEST_F(HeroQueries, SkillsAreFoundBySlotAndTheActiveOneWins) {
  const LoadedTable<SkillDataSet> active(R"({"skillList": [{"id": 501}], "skillCatalogList": [{"id": 5}]})");
  const LoadedTable<PassiveSkillDataSet> passive(R"({"skillList": [{"id": 501}, {"id": 701}]})");
  const auto* unit = heroes->GetHeroData(100);

  EXPECT_THAT(CollectSkillDataList(unit), ElementsAre(501, 701));
  EXPECT_EQ(GetSkillTypeByIndex(unit, 2), 2);
  EXPECT_EQ(GetSkillGroupIdByIndex(unit, 4), 0);
  EXPECT_THAT((std::array{GetSkillTypeById(501), GetSkillTypeById(701), GetSkillTypeById(1)}),
              ElementsAre(SKILL_TYPE_AGGRESSIVE, SKILL_TYPE_PASSIVE, SKILL_TYPE_ERROR));
  EXPECT_EQ(GetISkillListById({1, 701}).at(1)->id, 701);
  EXPECT_EQ(GetSkillCatalogTableDataById(503), active->GetSkillCatalogTableData(5));
}

TEST_F(HeroQueries, UpgradesNameTheirMaterialsInOrder) {
  Mirror<ServerBagData>().SetItem({.id = 9, .nums = 4});
  const HeroAwakeContentDataTable step{.awakematerial_1 = 9,
                                       .awakematerialnum_1 = 1,
                                       .awakematerial_3 = 8,
                                       .awakematerialnum_3 = 2,
                                       .awakematerial_4 = 9,
                                       .awakematerialnum_4 = 6};
  EXPECT_THAT(CelloetHeroAwakeMaterialDataByAwakeTable(step),
              ElementsAre(AwakeMaterial{9, 4, 6}, AwakeMaterial{8, 0, 2}));

  const GodbeastExpData slot{.goldNum = 500, .upMaterial_2 = 9, .upMaterialNum_2 = 3};
  EXPECT_THAT(slot.CollectNeedMaterial(), ElementsAre(materialInfo{9, 3}, materialInfo{15'000'000, 500}));
}

TEST_F(HeroQueries, BiographiesOfHeroesNeverOwnedComeLast) {
  Mirror<ServerHeroData>().InitCollectDataFromServer({100});
  std::vector<PlotMainDataTable> plots{{.sort = 1, .heroid = 200}, {.sort = 3}, {.sort = 2, .heroid = 100}};
  std::ranges::sort(plots, [](auto& a, auto& b) { return OrderByAsc(a, b) < 0; });
  EXPECT_THAT((std::array{plots[0].sort, plots[1].sort, plots[2].sort}), ElementsAre(2, 3, 1));
}

}  // namespace
}  // namespace vextor
