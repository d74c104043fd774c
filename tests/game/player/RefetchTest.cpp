#include "game/hero/ServerHeroSkinData.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/player/FetchChain.h"
#include "game/shop/ServerSecretShopData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using Refetch = GameTest;

TEST_F(Refetch, WhatLaterRepliesOnlyMergeIntoIsFetchedWhole) {
  EnterCity();
  constexpr int stale = 987654;
  const SecretShopData offer{.expirytime = std::numeric_limits<int64_t>::max()};
  Mirror().serverSecretShopData->SetServerSecretShopData(&offer);
  Mirror().serverHeroSkinData->InitHeroSkinDataFromServer(
      {.herofashion = {{.heroid = stale, .fashions = {{.id = stale}}}}});
  Mirror().missionList->UpdateActiveBox(stale, ACTIVEBOXSTATE_CANOPEN);

  Mirror().StartLoadData();
  ASSERT_TRUE(AdvanceUntil([] { return Mirror().fetchChain->Finished(); }));
  EXPECT_FALSE(Mirror().serverSecretShopData->IsHaveSecretShop());
  EXPECT_FALSE(Mirror().serverHeroSkinData->HaveFashion(stale));
  EXPECT_FALSE(Mirror().missionList->activeBoxDic().contains(stale));
}

}  // namespace
}  // namespace vextor
