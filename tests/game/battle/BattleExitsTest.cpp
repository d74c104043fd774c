#include "game/bag/ServerBagData.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Verdicts.h"
#include "game/room/RoomMessages.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class LeavingABattle : public MirrorTest {
 protected:
  int left = 0, winTeam = 0;
  const Subscription leaving = RegisterEvent(MessageDefine::OnSelfLeaveBattle, [this] { ++left; });
  const Subscription ending =
      RegisterEvent(MessageDefine::OnBattleEndMsg, [this](const GameBattle_BattleEnd& end) { winTeam = end.winTeam; });
};

TEST_F(LeavingABattle, TellsTheRoomAndOnlyAgainstPlayersWaitsForItsAnswer) {
  for (const auto& [type, library] : {std::pair{ModType::Battle_PVP, BattleLibType_Server},
                                      {ModType::Battle_PVCClass, BattleLibType_Server},
                                      {ModType::Battle_Test, BattleLibType_Cliet}}) {
    server.received.clear();
    BattleRoom room(type);
    room.libType = library;
    OnQuitButtonConfirm();
    const auto sent = Sent<GameMessage_CRLeaveRoom>();
    ASSERT_EQ(sent.size(), 1u);
    EXPECT_TRUE(*sent[0].isActiveQuit);
    EXPECT_EQ(*sent[0].isClientBattle, library == BattleLibType_Cliet);
    EXPECT_EQ(left, type == ModType::Battle_Test ? 1 : 0);
  }
}

TEST_F(LeavingABattle, LosesAHerosTrialWithoutAWordToTheServer) {
  const BattleRoom room(ModType::Battle_Test);
  BattleManager::Instance().curHeroMsg.emplace();
  OnQuitButtonConfirm();
  EXPECT_THAT(Sent<GameMessage_CRLeaveRoom>(), testing::IsEmpty());
  EXPECT_EQ(winTeam, 2);
  EXPECT_EQ(left, 0);
}

TEST_F(LeavingABattle, ItsResultCountsAndIsShownOnlyOnTheField) {
  struct ResultPopup : EnforceWindowOf<BattleEndArg> {
    void Refresh() override {}
    using EnforceWindowOf::args;
  };
  world.client.windows.popups[EnforceWindowPage::BattleEndNewWindow] = Make<ResultPopup>;
  const BattleEndArg outcome{.sceneInfo = SceneInfo{.config_id = 10101, .star = 2}, .levelId = -1};
  const auto shown = [] {
    return static_cast<ResultPopup*>(Windows().FindEnforceWindow(EnforceWindowPage::BattleEndNewWindow));
  };
  OnBattleEndResult(outcome);
  EXPECT_EQ(Mirror<ServerSceneData>().LevelStarCount(10101), 2);

  BattleRoom room(ModType::Battle_Test);
  room.config_id = 10101;
  room.isLeft = true;
  OnBattleEndResult(outcome);
  EXPECT_EQ(shown(), nullptr);

  room.isLeft = false;
  OnBattleEndResult(outcome);
  const ResultPopup* popup = shown();
  ASSERT_TRUE(popup && popup->args.curLevelData);
  EXPECT_EQ(popup->args.curLevelData->id, 10101);
}

}  // namespace
}  // namespace vextor
