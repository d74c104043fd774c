// The rules of the hero page: its lists, its bench and its bag.
#include "game/bag/BagTables.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipLines.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/Awakening.h"
#include "game/hero/Bench.h"
#include "game/hero/HeroList.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroPieces.h"
#include "game/hero/Materials.h"
#include "game/team/ServerTeamData.h"
#include "game/unit/Skills.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class BenchRules : public RulesTest {
 protected:
  enum Kind { plain = 1, other, common, carp, rabbit, rich, richer, awakened, unknown };

  BenchRules() {
    Constants({{"rabbit_hero_id", rabbit}, {"fish_hero_id", carp}});
    Me().gold = 1000;
  }

  HeroPtr Own(Kind kind, int star = 1, int level = 1, int exp = 0) {
    Mirror<ServerHeroData>().UpdataNormalHero(
        {.config_id = kind, .guid = ++guid, .level = level, .exp = exp, .star_level = star});
    return Mirror<ServerHeroData>().GetNormalHero(guid);
  }

  void Fill(std::initializer_list<HeroPtr> heroes) {
    bench.Clear();
    for (const HeroPtr& hero : heroes) EXPECT_EQ(bench.Place(hero), "");
  }

  std::vector<HeroPtr> Listed() const {
    std::vector<HeroPtr> listed;
    for (int index = 0; index < list.Count(); ++index) listed.push_back(list.At(index));
    return listed;
  }

  const LoadedTable<HeroDataSet> tables{R"({
    "heroMainlist": [
      {"id": 1, "idgroup": 1, "colorQuality": 4, "Skill_1": 71, "Skill_2": 72, "awakechange": 8},
      {"id": 2, "idgroup": 2, "colorQuality": 4}, {"id": 3, "idgroup": 3, "colorQuality": 3},
      {"id": 4, "idgroup": 4, "colorQuality": 6, "specialHerotype": 2}, {"id": 5, "idgroup": 5, "colorQuality": 5},
      {"id": 6, "idgroup": 6, "specialHerotype": 3}, {"id": 7, "idgroup": 7, "specialHerotype": 4},
      {"id": 8, "idgroup": 1, "colorQuality": 4, "Skill_1": 71, "Skill_2": 72, "beforechange": 1}],
    "heroStarlist": [{"id": 1, "lvLimit": 5, "strengthenSpend": 10}, {"id": 2, "lvLimit": 13, "strengthenSpend": 20},
                     {"id": 3, "lvLimit": 14, "volvedSpend": 900}, {"id": 6, "lvLimit": 20}],
    "heroExplist": [{"id": 1001, "MaterialExp": 200, "specialMaterialExp": 70, "specialMaterialExpplus": 900},
                    {"id": 2010, "exp": 100}, {"id": 2011, "exp": 120}, {"id": 2012, "exp": 150}, {"id": 2013, "exp": 999}],
    "heroPiecelist": [{"id": 41000001, "needNum": 10}, {"id": 41000002, "needNum": 20}, {"id": 41000003, "needNum": 10},
                      {"id": 41000004, "needNum": 10}]})"};
  Bench bench;
  HeroList list;
  int64_t guid = 100;
};

TEST_F(BenchRules, ListsInTheOrderThatEachUseNeeds) {
  const HeroPtr low = Own(plain), lowOther = Own(other), higher = Own(plain, 1, 2), bunny = Own(rabbit),
                starred = Own(common, 6), fish = Own(carp, 2);
  Own(unknown);

  list.Refresh(HeroList::Order::CommonsLast);
  list.Select();
  EXPECT_EQ(Listed(), (std::vector{fish, bunny, higher, lowOther, low, starred}));
  list.Refresh(HeroList::Order::Best);
  list.Select();
  EXPECT_EQ(list.At(0), starred);
  list.SelectOfStart(1);
  EXPECT_EQ(Listed(), (std::vector{bunny, low, lowOther, higher}));
  list.SelectOfSkill(low.get());
  EXPECT_EQ(Listed(), (std::vector{fish, higher}));
  list.SelectOfSkill(low.get(), {.colorQuality = 6});
  EXPECT_EQ(Listed(), std::vector{fish});
}

TEST_F(BenchRules, TakesNobodyWhoMayNotBeUsedUp) {
  EXPECT_EQ(bench.Place(Own(carp)), "HERO_UNABLE_DEVELOP");
  const HeroPtr kept = Own(plain), later = Own(plain);
  kept->info.islock = HeroLockType_lock;
  Fill({kept});  // as the head, anybody

  Fill({Own(plain), later});
  EXPECT_EQ(bench.Place(kept), "HERO_LOCK");
  Mirror<ServerTeamData>().UpdateTeam({.tag = TEAM_TAG_PVC_DEFENSE, .heroes = {0, kept->GetGUID(), later->GetGUID()}});
  EXPECT_EQ(bench.Place(kept), "PVC_HERO_NOT_DESTRUCTION");
  Me().assist_hero = kept->GetGUID();
  EXPECT_EQ(bench.Place(kept), "ASSIST_HERO_NOT_DESTRUCTION");
  bench.Renew();
  EXPECT_TRUE(bench.Materials().empty());

  Fill({Own(plain), Own(carp), Own(plain), Own(plain), Own(plain), Own(plain)});
  const HeroPtr sixth = Own(plain);
  EXPECT_EQ(bench.Place(sixth), "MATERIAL_IS_FULL");
  bench.Remove(2);
  EXPECT_EQ(bench.Place(sixth), "");
  EXPECT_EQ(bench.SlotOf(sixth->GetGUID()), 2);
}

TEST_F(BenchRules, PredictsTheLevelAndWarnsOfTheFirstMaterialTooMany) {
  const HeroPtr head = Own(plain, 2, 10, 30);
  Fill({head});
  EXPECT_EQ(bench.GetUpLv(), (Bench::Preview{10, 30}));
  Fill({head, Own(rich)});
  EXPECT_EQ(bench.GetUpLv(), (Bench::Preview{11, 0}));
  Fill({head, Own(other), Own(other, 2, 1)});  // the second has no row, and only costs
  EXPECT_EQ(bench.GetUpLv(), (Bench::Preview{12, 6}));
  EXPECT_EQ(bench.Gold(Growth::Level), 30);

  Fill({head, Own(other), Own(richer)});
  EXPECT_EQ(bench.GetUpLv(), (Bench::Preview{13, 0}));
  EXPECT_FALSE(bench.Warning(Growth::Level).Needed());
  EXPECT_EQ(bench.Place(Own(other)), "");
  EXPECT_EQ(bench.Warning(Growth::Level).text, Says("MAX_LEVEL"));
  bench.Remove(0);
  EXPECT_FALSE(bench.Warning(Growth::Level).Needed());

  Me().gold = 19;
  EXPECT_EQ(bench.WhyNot(Growth::Level), "SHORTAGE_OF_GOLD");
}

TEST_F(BenchRules, ThePlainSumsIgnoreWhatASpecialKindGives) {
  const HeroPtr head = Own(plain, 2, 10, 30);
  Fill({head, Own(richer)});
  EXPECT_EQ(bench.GetCurCountOfExp(), 930);
  EXPECT_EQ(bench.GetCurSeletHeroExpCount(), 230);
  EXPECT_EQ(bench.GetCurSeletHeroExp(*Own(rich)), 1130);
  EXPECT_EQ(bench.GetCurSeletHeroExp(*head), 30);
}

TEST_F(BenchRules, AStarTakesExactlyAsManyEquals) {
  const auto prompted = [](const char* key) { return Says("HERO_EVOLUTION_PROMPT", 3, 3, 3) + "\n" + Says(key); };
  const HeroPtr ripe = Own(plain, 3, 14), a = Own(other, 3), b = Own(other, 3), c = Own(other, 3);
  const auto refusal = [this](std::initializer_list<HeroPtr> heroes) {
    Fill(heroes);
    return bench.WhyNot(Growth::Star);
  };
  EXPECT_EQ(refusal({}), "ADD_HERO");
  EXPECT_EQ(refusal({Own(rich, 6)}), "HERO_CANNOT_EVOLVE");
  EXPECT_EQ(refusal({Own(plain, 6, 20)}), "MAX_STAR");
  EXPECT_EQ(refusal({Own(plain, 3, 13), a, b, c}), "NO_CONDITION_STAR");
  EXPECT_EQ(refusal({ripe}), prompted("INSUFFICIENT_MATERIAL"));
  EXPECT_EQ(refusal({ripe, a, b}), prompted("INSUFFICIENT_MATERIAL"));
  EXPECT_EQ(refusal({ripe, a, b, Own(other, 2)}), prompted("HERO_RIGHT_MATERIAL"));
  EXPECT_EQ(refusal({ripe, a, b, c, Own(other, 3)}), prompted("HERO_RIGHT_MATERIAL"));
  EXPECT_EQ(refusal({ripe, a, b, c}), "");
  Me().gold = 899;
  EXPECT_EQ(bench.WhyNot(Growth::Star), "SHORTAGE_OF_GOLD");
}

TEST_F(BenchRules, WarnsOfEachPreciousMaterialOnceAndSendsWhatWasAgreedTo) {
  using enum HeroDevelopWarningEnum;
  const HeroPtr head = Own(plain), fish = Own(carp), capped = Own(other, 1, 5), bunny = Own(rabbit);
  const auto rows = [this](Growth growth) {
    std::vector<std::pair<HeroDevelopWarningEnum, std::vector<HeroPtr>>> listed;
    for (const HeroDevelopItemArg& item : bench.Warning(growth).items) listed.emplace_back(item.type, item.heros);
    return listed;
  };
  using Rows = decltype(rows(Growth::Level));
  Fill({head, bunny, capped, fish});
  EXPECT_EQ(rows(Growth::Level),
            (Rows{{RareHero, {fish}}, {MaxLvHero, {capped}}, {UpStarHero, {bunny}}, {UpSkillHero, {fish}}}));
  EXPECT_EQ(rows(Growth::Star), (Rows{{RareHero, {fish}}, {UpSkillHero, {fish}}}));

  const Action send = bench.Warning(Growth::Star).confirmCall;
  Fill({head, Own(other)});
  send();
  const auto sent = Sent<GameMessage_CGHeroStarUp>();
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_THAT(sent[0].feedheroes, testing::ElementsAre(bunny->GetGUID(), capped->GetGUID(), fish->GetGUID()));
}

TEST_F(BenchRules, EachSkillKeepsTheLevelOfItsOwnSlot) {
  const LoadedTable<SkillDataSet> skills{
      R"({"skillCatalogList": [{"id": 71, "maxLevel": 5}, {"id": 72, "maxLevel": 3}]})"};
  const LoadedTable<HeroAwakeDataSet> ways{R"({"heroAwakeList": [{"id": 8, "awakeskill": 7201, "partList": [1, 2]}]})"};
  const HeroPtr head = Own(plain, 1, 5);
  Fill({head, Own(other)});
  head->info.skill_levels = {0, 2};
  EXPECT_EQ(bench.Warning(Growth::Level).text, Says("ONLY_UPGRADE_SKILL"));
  EXPECT_EQ(Awakening::Of(*head).skillLevel, 2);
  EXPECT_EQ(Awakening::Of(*Own(awakened)).done, 2);

  const HeroPro before = HeroPro::Of(head->info);
  head->info.skill_levels = {0, 3, 2};
  EXPECT_EQ(bench.Warning(Growth::Level).text, Says("CANNOT_UPGRADE"));
  EXPECT_EQ(SkillGains(before, head->info), (std::vector<SkillGain>{{1, 2, 3}, {2, 0, 2}}));
}

TEST_F(BenchRules, TheReminderRestsForOneGameDay) {
  const HeroPtr bunny = Own(rabbit);
  TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-01-05 12:00")));
  SkipReminderToday(*bunny);
  EXPECT_TRUE(NeedsReminder(*Own(carp)));
  SkipSeconds(16 * TimeDataTool::OneHourSeconds);
  EXPECT_FALSE(NeedsReminder(*bunny));
  SkipSeconds(2 * TimeDataTool::OneHourSeconds);
  EXPECT_TRUE(NeedsReminder(*bunny));
  SkipSeconds(30 * TimeDataTool::OneDaySeconds);  // the same day of the next month
  EXPECT_TRUE(NeedsReminder(*bunny));
}

TEST_F(BenchRules, PiecesThatSufficeComeFirst) {
  const LoadedTable<ConstantDataSet> ranges{
      R"({"ItemIdConfiglist": [{"id": 41, "type": 41, "idMin": 41000000, "idMax": 41999999}]})"};
  const LoadedTable<MaterialDataSet> items{R"({"materiallist": [{"id": 41000001, "colorQuality": 5},
    {"id": 41000002, "colorQuality": 4}, {"id": 41000003, "colorQuality": 5}, {"id": 41000004, "colorQuality": 6}]})"};
  for (const auto& [id, held] : {std::pair(41000004, 0), {41000001, 3}, {41000002, 20}, {41000003, 12}})
    Mirror<ServerBagData>().SetItem({.id = id, .nums = held});
  const auto counts = [](int quality) {
    std::vector<int> held;
    for (const HeroPiece& piece : ListHeroPieces(quality)) held.push_back(piece.held);
    return held;
  };
  EXPECT_EQ(counts(0), (std::vector{12, 20, 3}));
  EXPECT_EQ(counts(5), (std::vector{12, 3}));
  EXPECT_EQ(CompareIteminfo({.id = 41000002, .nums = 20}, {.id = 41000001, .nums = 3}), -1);
  EXPECT_EQ(CompareIteminfo({.id = 41000003, .nums = 12}, {.id = 41000001, .nums = 3}), 1);
}

TEST_F(BenchRules, TheBagHasALineForEachTwoParts) {
  const LoadedTable<ConstantDataSet> lines{R"({"constantDatas": [{"name": "equipbag_initial_grid", "value": "2"},
    {"name": "equip_display_line", "value": "4,1,2,3,5,6"}]})"};
  const LoadedTable<EquipDataSet> kinds{R"({
    "equipMainList": [{"id": 1, "equiptype": 1, "equippart": 1}, {"id": 4, "equiptype": 1, "equippart": 4},
                      {"id": 6, "equiptype": 1, "equippart": 6}],
    "equipCardList": [{"id": 1, "equipmainid": 1}, {"id": 4, "equipmainid": 4}, {"id": 6, "equipmainid": 6}]})"};
  Mirror<ServerBagData>().UpdateEquipList(
      {{.id = 1, .guid = 2}, {.id = 1, .guid = 1}, {.id = 4, .guid = 3}, {.id = 6, .guid = 4}});
  const EquipLines bag = EquipLines::Of({});
  EXPECT_EQ(bag.columns, 3);
  EXPECT_EQ(Guids(bag.lines[0]), (std::vector<int64_t>{3, 1, 2}));
  EXPECT_FALSE(bag.At(1, 0));
  EXPECT_EQ(Guids(bag.lines[2]), std::vector<int64_t>{4});
}

}  // namespace
}  // namespace vextor
