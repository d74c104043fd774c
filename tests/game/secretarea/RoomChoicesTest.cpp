#include "game/hero/HeroTables.h"
#include "game/secretarea/RoomChoices.h"
#include "game/secretarea/RunTeam.h"
#include "game/secretarea/SecretAreaTables.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

// The player's guid is 1.
using RoomChoices = RulesTest;

TEST_F(RoomChoices, OptionsWithoutATextAreSkippedAndTheThirdIsAlwaysFree) {
  const auto options =
      EventOption::Of({.price_1 = 7, .option_2_text = 2, .price_2 = -50, .option_3_text = 3, .price_3 = -500});
  ASSERT_EQ(options.size(), 2u);
  EXPECT_EQ(options[0].text, 2);
  EXPECT_TRUE(options[0].Affordable(50));
  EXPECT_FALSE(options[0].Affordable(49));
  EXPECT_TRUE(options[1].Affordable(0));
}

TEST_F(RoomChoices, AnErrandTakesOnlyFreeHeroesOfItsKind) {
  const LoadedTable<HeroDataSet> heroes(R"({"heroMainlist": [
      {"id": 10, "idgroup": 1, "colorQuality": 5}, {"id": 20, "idgroup": 2, "colorQuality": 6}]})");
  const auto hero = [](int64_t guid, int id, int star, int level, int errand = 0) {
    HeroInfo info{.config_id = id, .guid = guid, .level = level, .star_level = star};
    info.SecretAreaExpedition = errand;
    return std::make_shared<NormalHero>(info);
  };
  Mirror<ServerHeroData>().SetNormalHeroList(
      {hero(1, 10, 5, 60), hero(2, 10, 5, 60, 1), hero(3, 10, 5, 60, 2), hero(4, 20, 5, 40), hero(5, 20, 4, 60)});
  const struct {
    SelecetParams wanted;
    std::vector<int64_t> offered;
  } cases[] = {{{0, SAST_STAR, 5}, {3, 4}},   {{0, SAST_LEVEL, 60}, {3, 5}},      {{0, SAST_QUALITY, 6}, {4, 5}},
               {{0, SAST_GROUP, 1}, {3}},     {{0, SAST_STAR_LEVEL, 5, 60}, {3}}, {{0, SAST_STAR_QUALITY, 5, 6}, {4}},
               {{0, SAST_NOTHING}, {3, 4, 5}}};
  for (const auto& [wanted, offered] : cases) {
    std::vector<int64_t> guids;
    for (const HeroPtr& candidate : HeroesForErrand(wanted, {1})) guids.push_back(candidate->GetGUID());
    EXPECT_EQ(guids, offered) << "type " << wanted.type;
  }
}

TEST_F(RoomChoices, ARunBeginsFromTheFirstStoredTeamThatNamesAnybody) {
  ServerTeamData& teams = Mirror<ServerTeamData>();
  teams.UpdateTeam({.tag = TEAM_TAG_ONE, .heroes = {10, 11, 12}});
  teams.UpdateTeam({.tag = TEAM_TAG_NONE, .heroes = {0, 0, 0, 0, 0, 0}});
  EXPECT_EQ(RememberedRunTeam(901, TEAM_TAG_ONE).heroes, (std::vector<int64_t>{10, 11, 12, 0, 0, 0}));

  teams.UpdateTeam({.tag = TEAM_TAG_NONE, .heroes = {0, 0, 0, 13}});
  EXPECT_EQ(RememberedRunTeam(901, TEAM_TAG_ONE).heroes, (std::vector<int64_t>{10, 11, 0, 13, 0, 0}));
}

TEST_F(RoomChoices, AtRestAPlayerChangesOnlyTheirOwnSlots) {
  const struct {
    std::vector<int64_t> players;
    bool isLeader;
    std::vector<int64_t> afterwards;
  } cases[] = {{{1}, false, {20, 21, 22, 23, 24, 25}},
               {{1, 2}, true, {20, 21, 22, 23, 14, 15}},
               {{2, 1}, false, {10, 11, 12, 13, 24, 25}},
               {{}, true, {20, 21, 22, 23, 14, 15}},
               {{2, 3, 1, 4}, false, {10, 11, 12, 13, 24, 15}}};
  for (const auto& [players, isLeader, afterwards] : cases) {
    RestRoomTeamArgs args{.isLeader = isLeader};
    for (const int64_t guid : players) args.allFighter.push_back({.guid = guid});
    args.teamDetail.leader.Edit().guid = 10;
    args.teamDetail.godbeast.Edit().guid = 11;
    for (const int64_t guid : {12, 13, 14, 15}) args.teamDetail.heroes.push_back({.guid = guid});

    const RestRoomTeam room(args);
    TeamDraft team = room.Whole(TEAM_TAG_ONE);
    room.TakeEdited(team, {.heroes = {20, 21, 22, 23, 24, 25}});
    EXPECT_EQ(team.heroes, afterwards) << testing::PrintToString(players);
  }
}

}  // namespace
}  // namespace vextor
