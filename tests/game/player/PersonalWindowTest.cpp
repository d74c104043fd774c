#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using PersonalCard = GameTest;

TEST_F(PersonalCard, GiftCodesAreHiddenFromAStoresReviewers) {
  EnterCity();
  for (const int review : {0, 1}) {
    Mirror().playerData->playerData.reviewswitch = review;
    Windows().OpenEnforceWindow(EnforceWindowPage::PersonalWindow);
    EXPECT_EQ(Find("PersonalWindow", "Space/giftbag").Shown(), review == 0);
    Windows().CloseAllEnforceWindow();
  }
}

}  // namespace
}  // namespace vextor
