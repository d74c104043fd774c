#include "game/bag/ServerBagData.h"
#include "game/guild/Donations.h"
#include "game/guild/GuildDirectory.h"
#include "game/guild/GuildPeople.h"
#include "game/hero/HeroTables.h"
#include "game/hero/Materials.h"
#include "game/mission/MissionTables.h"
#include "game/player/ServerPlayerData.h"
#include "game/team/ServerTeamData.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class Donating : public RulesTest {
 protected:
  static std::optional<DonateData> Asked(int logic, std::vector<int> parameters) {
    return DonationFor({.missionlogic = logic, .missionparams = parameters});
  }
  static std::vector<int64_t> HeroesFor(std::vector<int> parameters) {
    std::vector<int64_t> guids;
    for (const HeroPtr& hero : GetDonateHeroList(std::get<DonateHero>(Asked(409, parameters)->wanted)))
      guids.push_back(hero->GetGUID());
    return guids;
  }

  LoadedTable<HeroDataSet> kinds{
      R"({"heroMainlist": [{"id": 30, "colorQuality": 3}, {"id": 40, "colorQuality": 4}, {"id": 50, "colorQuality": 5}]})"};
};

TEST_F(Donating, TheCountIsNeverReadAsACondition) {
  for (const auto& [logic, needed] : {std::pair(406, 4), {407, 3}, {408, 2}, {409, 7}}) {
    EXPECT_FALSE(Asked(logic, std::vector(needed - 1, 1))) << logic;
    EXPECT_TRUE(Asked(logic, std::vector(needed, 1))) << logic;
  }
  EXPECT_FALSE(Asked(405, std::vector(9, 1)));
}

TEST_F(Donating, MaterialsAreThoseOfTheGridThatAreHeld) {
  for (const int id : {42006003, 42001002, 42002002, 46001002, 46001003})
    Mirror<ServerBagData>().SetItem({.id = id, .nums = 1});
  const auto offered = [](int logic, std::vector<int> parameters) {
    return std::get<DonateMaterial>(Asked(logic, parameters)->wanted).mtrIds;
  };
  EXPECT_THAT(offered(407, {0, 0, 5}), ElementsAre(42001002, 42002002, 42006003));
  EXPECT_THAT(offered(407, {2, 0, 5}), ElementsAre(42002002));
  EXPECT_THAT(offered(407, {0, 3, 5}), ElementsAre(42006003));
  EXPECT_THAT(offered(408, {2, 5}), ElementsAre(46001002));
}

TEST_F(Donating, HeroesAreFilteredSortedAndKeptBack) {
  ServerHeroData& heroes = Mirror<ServerHeroData>();
  heroes.AddNormalHero({{.config_id = 30, .guid = 1, .level = 9, .star_level = 6},
                        {.config_id = 40, .guid = 2, .level = 5, .star_level = 2},
                        {.config_id = 50, .guid = 3, .level = 1, .star_level = 2},
                        {.config_id = 99, .guid = 4, .level = 1, .star_level = 2}});
  EXPECT_THAT(HeroesFor({0, 9, 0, 0, 0, 0, 1}), ElementsAre(3, 2, 1));
  EXPECT_THAT(HeroesFor({2, 0, 5, 2, 0, 0, 1}), ElementsAre(2));
  EXPECT_THAT(HeroesFor({0, 0, 0, 0, 3, 1, 1}), ElementsAre(1));
  EXPECT_THAT(HeroesFor({2, 9, 0, 0, 0, 0, 1}), ElementsAre());

  NormalHero& hero = *heroes.GetNormalHero(2);
  EXPECT_EQ(WhyNotMaterial(hero), "");
  hero.info.islock = 1;
  EXPECT_EQ(WhyNotMaterial(hero), "HERO_LOCK");
  Mirror<ServerTeamData>().UpdateTeam({.tag = TEAM_TAG_PVC_DEFENSE, .heroes = {2}});
  EXPECT_EQ(WhyNotMaterial(hero), "PVC_HERO_NOT_DESTRUCTION");
  Mirror<ServerPlayerData>().playerData.assist_hero = 2;
  EXPECT_EQ(WhyNotMaterial(hero), "ASSIST_HERO_NOT_DESTRUCTION");
}

std::vector<int64_t> GuidsIn(const auto& records) {
  std::vector<int64_t> guids;
  for (const auto& record : records) guids.push_back(record.guid);
  return guids;
}

TEST(GuildDirectoryRules, AShortPageIsFetchedAgainAndEqualsStayInOrder) {
  GuildDirectory directory;
  directory.StorePage(1, {{.guid = 7}, {.guid = 8}});
  EXPECT_EQ(directory.NextPage(), 1);
  directory.StorePage(1, {{.guid = 3, .level = 1}, {.guid = 2, .level = 5}, {.guid = 1, .level = 1}});
  directory.OrderGuildsBy(GuildDirectory::Column::Level);
  EXPECT_THAT(GuidsIn(directory.Shown()), ElementsAre(1, 3, 2));
  directory.OrderGuildsBy(GuildDirectory::Column::Level);
  EXPECT_THAT(GuidsIn(directory.Shown()), ElementsAre(2, 1, 3));
  directory.StorePage(2, {{.guid = 4, .level = 4}});
  EXPECT_THAT(GuidsIn(directory.Shown()), ElementsAre(2, 4, 1, 3)) << "a page that arrives keeps the player's order";
  directory.Reset();

  directory.StorePage(1, std::vector<guildInfo>(directory.pageSize));
  EXPECT_EQ(directory.NextPage(), 2);
  directory.ShowSearch({});
  EXPECT_EQ(directory.NextPage(), std::nullopt);
}

TEST(GuildMembers, APushedOneKeepsItsPlaceAndANewOneStandsLast) {
  std::vector<guildmemberInfo> members{{.guid = 1, .level = 1}, {.guid = 2, .level = 5}};
  MergeMembers(members, {{.guid = 3, .level = 5}, {.guid = 1, .level = 2}});
  EXPECT_THAT(GuidsIn(members), ElementsAre(1, 2, 3));
  SortMembers(members, MemberColumn::Level, /*ascending=*/false);
  EXPECT_THAT(GuidsIn(members), ElementsAre(2, 3, 1));
  EXPECT_EQ(members.back().level, 2);
}

}  // namespace
}  // namespace vextor
