#include "game/account/FetchChain.h"
#include "game/room/RoomMessages.h"
#include "game/story/LevelTables.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerRules.h"
#include "game/tower/TowerTables.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class TowerMirror : public RulesTest {
 protected:
  TowerMirror() { Constants({{"Infinitetower_hard_stage", 3}}); }

  static void StandAt(int easy, int hard) {
    Receive(GameMessage_GCGetInfiniteTowerInfoRET{.easy_stage = easy, .hard_stage = hard});
  }

  LoadedTable<InfiniteTowerDataSet> floors{R"({"InfiniteTowerLevelList": [
      {"id": 1, "battlegroup_easy": 71}, {"id": 2}, {"id": 3}, {"id": 4}, {"id": 5}, {"id": 6}]})"};
  LoadedTable<LevelDataSet> levels{R"({"levelInfoList": [{"id": 71, "physical": 6}]})"};
  ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
};

TEST_F(TowerMirror, OnlyLaterRepliesAreNewsOfProgress) {
  StandAt(5, 3);
  EXPECT_TRUE(tower.IsUseNewStage);
  StandAt(5, 4);
  EXPECT_FALSE(tower.IsUseNewStage);
  EXPECT_FALSE(tower.IsShowStageUnlock);
  StandAt(6, 4);
  EXPECT_TRUE(tower.IsShowStageUnlock);
  FetchChain::Instance().Finish();
  Receive(GameMessage_GCGetInfiniteTowerInfoRET{.result = 1});
  EXPECT_EQ(tower.EasyStage, 6);
}

TEST_F(TowerMirror, EachFloorKnowsItsStateAndTheWaysOn) {
  const struct {
    int easy, hard, floor;
    std::string_view state, ways;
  } cases[] = {
      {2, 3, 1, "allpass", "onlynormal"}, {2, 3, 2, "notpass", "neither"}, {3, 3, 3, "notpass", "neither"},
      {5, 3, 3, "pass", "normal"},        {5, 3, 4, "passLock", "both"},   {5, 3, 5, "onlySimple", "hard"},
      {5, 3, 6, "lock", "both"},          {7, 4, 1, "allpass", "neither"}, {7, 4, 3, "allpass", "hard"},
      {7, 4, 4, "pass", "neither"},       {7, 7, 5, "allpass", "neither"},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(Format("floor {0} at {1}/{2}", c.floor, c.easy, c.hard));
    StandAt(c.easy, c.hard);
    EXPECT_EQ(tower.GetTowerStageState(c.floor), c.state);
    EXPECT_EQ(tower.GetTowerContinueStageState(c.floor), c.ways);
  }
}

TEST_F(TowerMirror, AClaimedRewardIsNoLongerOffered) {
  StandAt(3, 3);
  EXPECT_EQ(tower.GetTowerStageRewardStatus(2), "click");
  EXPECT_EQ(tower.GetTowerStageRewardStatus(3), "no");
  Receive(
      GameMessage_GCIRequireInfiniteTowerVipRewardRet{.viprewardlist = VipRewardList{.rewardlist = {{.stage = 2}}}});
  EXPECT_EQ(tower.GetTowerStageRewardStatus(2), "yes");
}

TEST_F(TowerMirror, AHireDoesNotOutliveAFightThatNeverBegan) {
  server.OnSession<GameMessage_CGFightInfiniteTower>(
      [](auto&, auto&) { return GameMessage_GCFightInfiniteTowerRET{.result = 1}; });
  tower.CurSelectStage = 1;
  Me().stamina = 5;
  tower.SetSelectHireHeroesIdAndPos(9, 3);
  EXPECT_FALSE(tower.SendFightInfiniteTowerMsg());
  EXPECT_EQ(Toast(), Says("PHYSICAL_SHORT"));

  Me().stamina = 6;
  for (const int hired : {0, 9, 0}) {
    if (hired > 0) tower.SetSelectHireHeroesIdAndPos(hired, 3);
    tower.SendFightInfiniteTowerMsg();
    Advance(0.1);
  }
  std::vector<int> hires;
  for (const auto& sent : Sent<GameMessage_CGFightInfiniteTower>()) hires.push_back(sent.teamherodata->hireheroid);
  EXPECT_THAT(hires, testing::ElementsAre(0, 9, 0));
}

TEST_F(TowerMirror, AGrantedFightLeadsIntoItsRoom) {
  StandInTheCity();
  Receive(GameMessage_GCFightInfiniteTowerRET{.difficulty = ITD_HARD, .roomguid = 44, .room_server_id = 2});
  EXPECT_TRUE(tower.IsAfterBattleBack);
  EXPECT_EQ(tower.CurSelectStageDif, ITD_HARD);
  EXPECT_EQ(Sent<GameMessage_CREnterRoom>().at(0).roomguid, 44);
}

TEST_F(TowerMirror, OnlyTheNextFloorOfADifficultyIsFought) {
  StandAt(5, 3);
  const std::string_view open, cleared = "REPEATED_CHALLENGES", locked = "FRONT_STAGE_LOCK";
  const std::array easy{cleared, cleared, cleared, cleared, open, locked};
  const std::array hard{cleared, cleared, open, locked, locked, locked};
  for (tower.CurSelectStage = 1; tower.CurSelectStage <= 6; ++tower.CurSelectStage) {
    EXPECT_EQ(WhyNoFight(tower, ITD_EASY), easy[tower.CurSelectStage - 1]) << tower.CurSelectStage;
    EXPECT_EQ(WhyNoFight(tower, ITD_HARD), hard[tower.CurSelectStage - 1]) << tower.CurSelectStage;
  }
}

using TowerPage = RulesTest;

TEST_F(TowerPage, ItsListComesToRestOnAWholeLayer) {
  server.OnSession<GameMessage_CGGetInfiniteTowerInfo>(
      [](auto&, auto&) { return GameMessage_GCGetInfiniteTowerInfoRET{.easy_stage = 21, .hard_stage = 11}; });
  const Node list = Windows().GoToPage(WindowPage::InfiniteTowerWindow)->ui["LayerList"];
  Advance(1);
  const float layer = list.Size().y;
  for (const auto& [to, rest] : {std::pair{0.7f, 1.f}, {1.4f, 1.f}, {1.6f, 2.f}, {0.2f, 0.f}}) {
    list.ScrollOffset({0, to * layer}, Scrolling::Smoothly);
    Advance(1);
    EXPECT_FLOAT_EQ(list.ScrollOffset().y, rest * layer) << to;
  }
}

TEST(TowerRewards, TheListScrollsToTheFirstThatCanBeClaimed) {
  EXPECT_EQ(RewardScrollRow(3, 20), std::nullopt);
  EXPECT_EQ(RewardScrollRow(7, 20), 8);
  EXPECT_EQ(RewardScrollRow(5, 10), 8);
}

}  // namespace
}  // namespace vextor
