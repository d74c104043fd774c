#include "game/bag/ServerBagData.h"
#include "game/boardgame/BoardGameEvents.h"
#include "game/boardgame/ServerMonopolyData.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using DiceBoard = MirrorTest;

TEST_F(DiceBoard, ARollIsInTheMirrorWhetherOrNotThePageWalksIt) {
  const LoadedTable<RichManDataSet> rows{
      R"({"RichManCellList": [{"id": 5}, {"id": 6, "eventType": 2}, {"id": 7, "eventType": 2}]})"};
  const ServerMonopolyData& board = Mirror<ServerMonopolyData>();
  Receive(GameMessage_GCGetMonopolyDataRET{.celllist = {{.id = 5}, {.id = 6}, {.id = 7}}});
  const rewardsdata aDie{.normal = rewardsInfo{.items = {{.id = WoodDiceId, .nums = 1}}}};

  Receive(GameMessage_GCRollDiceRET{.curcell = 1,
                                    .touchedcells = {{.idx = 1, .reward = aDie}, {.idx = 99}},
                                    .dices = itemInfo{.id = WoodDiceId, .nums = 0}});
  EXPECT_EQ(Mirror<ServerBagData>().GetItemCount(WoodDiceId), 1);
  EXPECT_EQ(board.boxState, 0);
  Receive(GameMessage_GCRollDiceRET{
      .curcell = 2, .touchedcells = {{.idx = 2}}, .dices = itemInfo{.id = WoodDiceId, .nums = 0}});
  EXPECT_TRUE(board.HaveRed());
  EXPECT_EQ(AskScript(R"(local page = mirror.serverMonopolyData:GetUIData()
      page.activityId = 4
      return page.activityId .. page.currentIndex .. page.boxState .. page.cellsDic[6].cellInfo.counter)"),
            "4211");

  Receive(GameMessage_GCGetMonopolyBoxRewardRET{});
  EXPECT_FALSE(board.HaveRed());
}

TEST_F(DiceBoard, ARefusedRollGoesNowhereAndTheEndOfTheActivityComesWithoutARoll) {
  const HeardEvent rolled(MessageDefine::OnGetMonopolyDice);
  Receive(GameMessage_GCRollDiceRET{.result = 1, .curcell = 3});
  Receive(GameMessage_GCRollDiceRET{.result = 7103, .curcell = 3});
  ASSERT_EQ(rolled.all.size(), 2u);
  EXPECT_EQ(rolled.all[0].As<MonopolyStepArgs>()->currentIndex, 0);
  EXPECT_FALSE(rolled.all[1]);
  EXPECT_EQ(Mirror<ServerMonopolyData>().currentIndex, 0);
}

}  // namespace
}  // namespace vextor
