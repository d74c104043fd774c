#include "framework/tables/ConstantTables.h"
#include "framework/time/TimeDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/tutorial/TutorialMessages.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using PlayerMirror = MirrorTest;

TEST_F(PlayerMirror, APushChangesOnlyWhatItHas) {
  Me() = {.level = 3, .gold = 500, .stamina = 20, .guildunlock = 1, .token_10 = 9};
  int64_t goldWhenTold = -1;
  const Subscription told = RegisterEvent(MessageDefine::OnAttrRefresh, [&] { goldWhenTold = Me().gold; });

  Receive(
      GameMessage_GCAttrRefresh{attrRefresh{.gold = 0, .timestamp = 1'800'000'000, .guildunlock = 2, .token_10 = 4}});

  EXPECT_EQ(goldWhenTold, 0);
  EXPECT_EQ(Me().level, 3);
  EXPECT_EQ(Me().guildunlock, 1);
  EXPECT_EQ(Mirror<ServerPlayerData>().GetCurrenyCount(CommonEnum::StaminaId), 20);
  EXPECT_EQ(Mirror<ServerPlayerData>().GetCurrenyCount(CommonEnum::GuildPoint), 4);
  EXPECT_EQ(TimeDataTool::GetCurrentTimeAsLong(), 1'800'000'000);
}

TEST_F(PlayerMirror, StaminaCatchesUpStepByStepUntilItIsFull) {
  const LoadedTable<ConstantDataSet> constants{R"({"constantDatas": [
      {"name": "manual_overtime", "value": "60"}, {"name": "manual_overtime_num", "value": "5"}]})"};
  const LoadedTable<StaminaDataSet> limits{R"({"StaminaDataList": [{"id": 1, "maxstamina": 21}]})"};
  const auto staminaAt = [](int64_t now) {
    TimeDataTool::SetServerTime(now);
    for (int frame = 0; frame < 10; ++frame) Mirror<ServerPlayerData>().Update();
    return *Me().stamina;
  };
  Me().laststaminarecover = 1000;

  EXPECT_EQ(staminaAt(1060), 0);
  EXPECT_EQ(staminaAt(1061), 5);
  EXPECT_EQ(staminaAt(1181), 15);
  EXPECT_EQ(staminaAt(9000), 25);
}

TEST_F(PlayerMirror, TellsTheServerOnlyOfStepsForward) {
  for (const int story : {20, 20, 10}) Mirror<ServerPlayerData>().SaveCheckpoint(story);
  EXPECT_EQ(Sent<GameMessage_CGCheckPoint>().size(), 1u);
  EXPECT_TRUE(Mirror<ServerPlayerData>().AchieveCheckpoint(20));
  EXPECT_FALSE(Mirror<ServerPlayerData>().AchieveCheckpoint(21));
}

}  // namespace
}  // namespace vextor
