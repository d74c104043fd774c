#include "framework/tables/LoadedTable.h"
#include "framework/time/TimeDataTool.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Formation.h"
#include "game/battle/PlotOutcome.h"
#include "game/battle/StartRecord.h"
#include "game/battle/TestBattle.h"
#include "game/biography/PlotTables.h"
#include "game/friend/ServerFriendList.h"
#include "game/hero/HeroTables.h"
#include "game/player/UserClientData.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::Pair;

class StartRecordTest : public MirrorTest {
 protected:
  /// Who stands where.
  static std::vector<std::pair<int, int>> Lineup(const std::vector<BattleHeroInfo>& fighters) {
    std::vector<std::pair<int, int>> lineup;
    for (const BattleHeroInfo& fighter : fighters) lineup.emplace_back(fighter.pos, fighter.id);
    return lineup;
  }

  LoadedTable<LevelDataSet> levels{R"({
    "levelInfoList": [{"id": 1, "battleGroup": 1}, {"id": 2, "nogodbeast": 1},
                      {"id": 3, "storyhero": 20060, "storyheroposition": 3, "storyheroproperty": 1}],
    "levelBattleList": [{"id": 1, "battleGroup": 1, "hero_1": 4001, "hero_3": 4004, "property_3": 1},
                        {"id": 2, "battleGroup": 1, "hero_6": 4002}],
    "enemyPropertyList": [{"id": 1, "enemyType": 1, "HP": 4800}]})"};
};

TEST_F(StartRecordTest, TheLevelDecidesWhoOfTheTeamFights) {
  ServerHeroData& owned = Mirror<ServerHeroData>();
  owned.SetLeaderHero(std::make_shared<LeaderHero>(LeaderInfo{.config_id = 1001, .guid = 1}));
  owned.SetGodBeastInfo(std::make_shared<GodBeast>(GodBeastInfo{.config_id = 3001, .guid = 2}));
  for (int i = 0; i < 4; ++i) {
    owned.SetNormalHero(std::make_shared<NormalHero>(HeroInfo{.config_id = 20010 + 10 * i, .guid = 3 + i}));
  }
  GameMessage_GCEnterSceneRET reply{.team_info = TeamInfo{.heroes = {1, 2, 3, 99, 4, 5, 6}}};
  const auto lineup = [&](int level) {
    reply.config_id = level;
    return Lineup(SceneStartRecord(reply).value().heros);
  };
  EXPECT_THAT(lineup(1), ElementsAre(Pair(1, 1001), Pair(2, 3001), Pair(3, 20010), Pair(5, 20020), Pair(6, 20030),
                                     Pair(7, 20040)));
  EXPECT_THAT(lineup(2), ElementsAre(Pair(1, 1001), Pair(3, 20010), Pair(5, 20020), Pair(6, 20030)));
  EXPECT_THAT(lineup(3),
              testing::AllOf(testing::Contains(Pair(3, 20060)), testing::Not(testing::Contains(Pair(3, 20010)))));

  reply.teamherodata = TeamHeroData{.assistfriend = 8, .assisttime = 555, .assistheropos = 2};
  EXPECT_THAT(lineup(2), testing::Contains(Pair(3, 20010))) << "a stranger lends nothing";
  const FriendInfo lender{.guid = 8, .assistHero = HeroInfo{.config_id = 20050}};
  Mirror<ServerFriendList>().AddFriend(std::make_shared<ServerFriendData>(lender));
  EXPECT_THAT(lineup(2), ElementsAre(Pair(1, 1001), Pair(5, 20020), Pair(6, 20030), Pair(3, 20050)));
  EXPECT_EQ(Mirror<ServerFriendList>().GetFriend(8)->info.lastassist, 555);

  reply.config_id = 4;
  EXPECT_FALSE(SceneStartRecord(reply));
}

TEST_F(StartRecordTest, WavesStandOnTheRightAndTodaysMoviesAreNamed) {
  const int64_t now = TimeDataTool::GetCurrentTimeAsLong();
  Mirror<UserClientData>().updataHeroOyiReleaseRecord = {
      {"1", std::to_string(now)}, {"2", std::to_string(now - 86'400)}, {"x", std::to_string(now)}, {"4", "soon"}};
  const GameBattle_Init record = SceneStartRecord({.config_id = 1}).value();
  ASSERT_EQ(record.enemyGroups.size(), 2u);
  EXPECT_THAT(Lineup(record.enemyGroups[0].heros), ElementsAre(Pair(11, 4001), Pair(13, 4004)));
  EXPECT_THAT(Lineup(record.enemyGroups[1].heros), ElementsAre(Pair(16, 4002)));
  const BattleHeroInfo& boss = record.enemyGroups[0].heros[1];
  EXPECT_TRUE(boss.isBoss);
  EXPECT_EQ(boss.attrInit->MaxHp->baseVal, 4800);
  EXPECT_EQ(boss.owner, 999);
  EXPECT_THAT(record.playedMovieHeros, ElementsAre(1));
}

TEST_F(StartRecordTest, SkillsKeepTheirSlots) {
  const BattleHeroInfo hero =
      InitBattleNormalHeroFromData({.config_id = 20010,
                                    .skill_levels = {2, 3},
                                    .suit_info = {{.skillid = 7, .skillnum = 2}, {.skillid = 8, .skillnum = -1}}});
  EXPECT_THAT(hero.skills, ElementsAre(2001102, 2001203, 0, 2001401));
  EXPECT_THAT(hero.passiveSkills, ElementsAre(0, 0, 2001301, 0, 7, 7));

  const BattleHeroInfo leader = InitBattleLeaderInfoFromData({.config_id = 1001, .skills = {5, 2001301}});
  EXPECT_THAT(leader.skills, ElementsAre(0, 0, 0)) << "an unknown skill takes no slot";
  EXPECT_THAT(leader.passiveSkills, ElementsAre(2001301, 0, 0));
}

TEST_F(StartRecordTest, ATestBattleIsReadOrRefused) {
  const auto start = [](std::string_view json) {
    const auto battle = TestBattle::Read(json);
    return battle ? battle->StartRecord() : battle.error();
  };
  const GameBattle_Init record = start(R"({"LevelDataId": 1, "SkillMax": 0, "TeamAI": [0, 2], "Hero": {
      "M3": {"heroid": 20010, "MaxHp": "12.5", "Skill": [0, 2001101, 5]}, "M4": {"heroid": 0},
      "M7": {"heroid": 20020}, "M13": {"heroid": 4001}}})")
                                     .value();
  ASSERT_THAT(Lineup(record.heros), ElementsAre(Pair(3, 20010), Pair(7, 20020)));
  EXPECT_EQ(record.heros[0].attrInit->MaxHp->baseVal, 12.5f);
  EXPECT_THAT(record.heros[0].skills, ElementsAre(2001101));
  EXPECT_EQ(record.heros[1].skills[0], 2002101);
  EXPECT_EQ(record.heros[1].owner, 999);
  EXPECT_EQ(record.battleType, 1000);
  EXPECT_EQ(record.enemyGroups.size(), 2u);

  for (const char* json : {"[]", "{}", R"({"Hero": {"M1": {"heroid": 5}}})", R"({"Hero": {}, "LevelDataId": 9})"}) {
    EXPECT_FALSE(start(json)) << json;
  }
}

TEST_F(StartRecordTest, ASideSpreadsByItsSizeAndEnemiesAsTheLevelAsks) {
  LoadedTable<ActorPositionDataSet> places{R"({"ActorPositionList": [
    {"actornum": 2, "position_3": [1, 0, 0], "position_4": [2, 0, 0]}, {"actornum": 50, "position_13": [3, 0, 0]}]})"};
  const LevelInfoData level{.specialposition = 50, .positioneffect = {2}};
  BattleRoom room(ModType::Battle_Story);
  room.levelData = &level;
  Formation formation(room);
  const std::vector<BattleHeroInfo> heros = {{.pos = 6}, {.pos = 1}, {.pos = 4}, {.pos = 13}, {.pos = 103}};
  const auto across = [&](int stage) {
    formation.ArrangeBySize(heros);
    formation.ArrangeForLevel(heros, stage);
    std::vector<float> x;
    for (const BattleHeroInfo& hero : heros) x.push_back(formation.PlaceOf(hero).position.x);
    return x;
  };
  EXPECT_THAT(across(1), ElementsAre(2, 240, 1, 1010, 0));
  EXPECT_THAT(across(2), ElementsAre(2, 240, 1, 3, 0));
}

TEST_F(StartRecordTest, ABiographysOptionAsksForAnOutcomeAndForWhoFought) {
  BattleRoom room(ModType::Battle_PVEPlot);
  room.isWin = true;
  room.initMsg.heros = {{.id = 20010, .star = 4}, {.id = 4001}};
  const struct {
    int type;
    const char* param;
    bool matches, complains;
  } cases[] = {{7, "", true, false},
               {3, "0", true, false},
               {3, "1", false, false},
               {4, "0;2001,4001", true, false},
               {4, "0;2001,2002", false, false},
               {4, "0;2001,", false, true},
               {5, "0;4;2001", true, false},
               {5, "0;3;2001", false, false},
               {5, "0;2001", false, true},
               {6, "0", false, false},
               {1, "", false, true}};
  for (const auto& one : cases) {
    log.complaints.clear();
    const PlotPointConectDataTable link{.optionList = {{.vectortype = one.type, .param = one.param}}};
    EXPECT_EQ(CheckOption(room, link, 0), one.matches) << one.type << " " << one.param;
    EXPECT_EQ(!log.complaints.empty(), one.complains) << one.type << " " << one.param;
  }
}

}  // namespace
}  // namespace vextor
