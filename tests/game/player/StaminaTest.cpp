#include "framework/network/Send.h"
#include "game/common/CommonEnum.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/PreRoomMessages.h"
#include "practice/server/Purse.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using Stamina = GameTest;

TEST_F(Stamina, GrowsOnTheScreenAsOnTheServer) {
  constexpr int twoSteps = 2 * 360 + 60, fight = 6, plenty = 100;
  practice::Player& player = *server.AccountOf("veteran").player;
  player.summoner.stamina = 50;
  player.summoner.laststaminarecover -= twoSteps;
  EnterCity();
  summonerInfo& seen = Mirror<ServerPlayerData>().playerData;
  ASSERT_TRUE(practice::Pay(player, CommonEnum::StaminaId, fight));
  Advance(1);
  EXPECT_EQ(seen.stamina, 52 - fight);

  // While it was full, no time was saved up.
  practice::Earn(player, CommonEnum::StaminaId, plenty);
  Advance(1);
  for (summonerInfo* record : {&player.summoner, &seen}) record->laststaminarecover -= twoSteps;
  Send(GameMessage_CGReqRoomInfo{});
  Advance(1);
  const int full = Mirror<ServerPlayerData>().maxStamina();
  ASSERT_TRUE(practice::Pay(player, CommonEnum::StaminaId, *seen.stamina - full + fight));
  Advance(1);
  EXPECT_EQ(seen.stamina, full - fight);
}

}  // namespace
}  // namespace vextor
