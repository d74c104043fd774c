// What wounds do to the expedition's team. The way through an island is in practice/plays/expedition.
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionTeam.h"
#include "game/hero/HeroMessages.h"
#include "game/team/TeamMessages.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class ExpeditionRun : public RulesTest {
 protected:
  ExpeditionRun() {
    Me().stamina = 100;
    Mirror<ServerHeroData>().InitDataFromServer(
        {.heroes = {{.config_id = 20010, .guid = 11, .level = 10},
                    {.config_id = 20020, .guid = 12, .level = 9},
                    {.config_id = 20030, .guid = 13, .level = 10}},
         .godbeasts = {{.config_id = 3001, .guid = 3}},
         .leaders = {{.config_id = 1001, .guid = 1}, {.config_id = 1002, .guid = 2}}});
    Mirror<ServerTeamData>().InitDataFromServer(
        {.mainteamtag = 1, .team_info_list = {{.tag = 1, .heroes = {1, 3, 11, 12, 13, 0}}}});
  }

  static TeamSetup AfterLosing(const std::vector<int64_t>& fallen) {
    GameMessage_GCAnabasisInstanceFightResultRET verdict{.monsterbloodlist = {{3, ABSTATUS_DIE}, {4, 77}}};
    for (const int64_t guid : fallen) verdict.herobloodlist.push_back({guid, ABSTATUS_DIE});
    Receive(verdict);
    return ExpeditionSetup({.levelId = 30303});
  }
};

TEST_F(ExpeditionRun, TheFallenAndTheLowAreLeftOutOfACopy) {
  const TeamSetup setup = AfterLosing({1, 13});
  EXPECT_THAT(setup.team.heroes, ElementsAre(2, 3, 11, 0, 0, 0));
  EXPECT_THAT(Mirror<ServerTeamData>().GetTeamInfoByTag(1)->heroes, ElementsAre(1, 3, 11, 12, 13, 0));
  EXPECT_FALSE(setup.whyNotStart(setup.team));

  std::vector<int64_t> health;
  for (const Foe& foe : setup.enemies) health.push_back(foe.curHp);
  EXPECT_THAT(health, ElementsAre(ABSTATUS_MAX, ABSTATUS_DIE, 77));
}

TEST_F(ExpeditionRun, TheBeastDoesNotFightAlone) {
  const TeamSetup setup = AfterLosing({1, 2, 11, 13});
  EXPECT_EQ(setup.team.GuidAt(leaderSlot), 1);
  EXPECT_EQ(setup.whyNotStart(setup.team), "ANABASIS_ONLYGODBEAST");
}

TEST_F(ExpeditionRun, APurchaseAddsToTheBagAndBringsItsHeroes) {
  constexpr int moonGrass = 46'000'001;
  const rewardsInfo gain{.items = {{.id = moonGrass, .nums = 5, .type = 46}}};
  GameMessage_GCAnabasisInstanceBuyRET bought{.rewards = rewardsdata{.normal = gain}};
  Receive(bought);
  bought.rewards.Edit().normal.Edit().heroes.push_back({.config_id = 20040, .guid = 14});
  Receive(bought);
  EXPECT_EQ(ItemSetMsgCtrl::GetItemNumById(moonGrass), 10);
  EXPECT_TRUE(Mirror<ServerHeroData>().GetNormalHero(14));
}

}  // namespace
}  // namespace vextor
