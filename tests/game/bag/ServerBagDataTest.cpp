#include "framework/tables/ConstantTables.h"
#include "framework/windows/UIManager.h"
#include "game/arena/ArenaMessages.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/ServerBagData.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/hero/HeroFashionTables.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/rewards/Gains.h"
#include "game/story/StoryMessages.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

constexpr int goldId = 15'000'000, herb = 42'000'001, skin = 43'000'001, portrait = 64'000'001;

class Bag : public MirrorTest {
 protected:
  static void Grant(std::vector<itemInfo> items) { AddReward({.extra = rewardsInfo{.items = std::move(items)}}); }

  LoadedTable<ConstantDataSet> constants{R"({"constantDatas": [
      {"name": "equip_num_max", "value": "2"}, {"name": "initial_heros_limit", "value": "50"}]})"};
  LoadedTable<MaterialDataSet> materials{R"({"currencylist": [{"id": 15000000}]})"};
  LoadedTable<HeroFashionDataSet> skins{R"({"HeroFashionMainList": [{"id": 43000001}]})"};
  LoadedTable<PlayerHeadDataSet> heads{R"({"playerHeadList": [{"id": 64000001, "endtime": "2020-01-01 00:00"},
      {"id": 2, "starttime": "2020-01-01 00:00"}, {"id": 3, "starttime": "2999-01-01 00:00"}, {"id": 4, "channel": 77}]})"};
  ServerBagData& bag = Mirror<ServerBagData>();
};

TEST_F(Bag, RewardsGoWhereTheyBelong) {
  Me().gold = 7;
  int skinsHandedOn = 0;
  const Subscription handing = RegisterEvent(OnSkinItem, [&] { ++skinsHandedOn; });

  Grant({{.id = goldId, .nums = 100},
         {.id = herb, .nums = 2},
         {.id = herb, .nums = 3},
         {.id = skin, .nums = 1},
         {.id = portrait, .nums = 1},
         {.id = 70, .nums = 1, .buff = buffInfo{}}});

  EXPECT_EQ(bag.GetItemCount(goldId), 7);
  EXPECT_EQ(bag.GetItemCount(herb), 5);
  EXPECT_EQ(bag.GetItem(skin), nullptr);
  EXPECT_EQ(skinsHandedOn, 1);
  EXPECT_TRUE(bag.HaveNewPortrait());
  EXPECT_EQ(Sent<GameMessage_CGGetBuffList>().size(), 1u);
}

TEST_F(Bag, AFullBagTakesTheRewardAndSaysSo) {
  Grant({{.equip = equipInfo{.guid = 1}}});
  EXPECT_FALSE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PopWarningWindow));
  Grant({{.equip = equipInfo{.guid = 2}}, {.equip = equipInfo{.guid = 3}}});
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PopWarningWindow));
  EXPECT_EQ(bag.GetAllEquip().size(), 3u);

  bag.RemoveEquip(2);
  bag.RemoveNewEquipBySuit(9);
  EXPECT_THAT(bag.GetNewEquipList(), testing::ElementsAre(1, 3));
}

TEST_F(Bag, APortraitOwnedBeforeOnlyOpensItsPopup) {
  Grant({{.id = portrait, .nums = 1, .existType = 1}});
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PlayerHeadExistWindow));
  EXPECT_FALSE(bag.HasItem(portrait));
}

TEST_F(Bag, TheRewardOfABoxLiesOverWhatTheBoxOpensItself) {
  const rewardsdata box{.normal = rewardsInfo{.items = {{.id = portrait, .nums = 1, .existType = 1}}}};
  const auto open = [](const auto& reply) {
    Receive(reply);
    EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::PlayerHeadExistWindow))
        << static_cast<int>(reply.messageId);
    EXPECT_EQ(Windows().GetTopWindowName(), "RewardWarningWindow") << static_cast<int>(reply.messageId);
    Windows().CloseAllEnforceWindow();
  };
  open(GameMessage_GCReqSceneBoxRET{.rewards = box});
  open(GameMessage_GCGetChapterStarBoxRewardRET{.rewards = box});
  open(GameMessage_GCAnabasisInstanceGetAwardRET{.rewards = box});
  open(GameMessage_GCPVCRewardDailyKillRET{.rewards = box});
  open(GameMessage_GCPVCGetBoxRewardRET{.rewards = box});
  open(GameMessage_GCPVCGetAllRewardRET{.rewards = box});
}

TEST_F(Bag, TheServersCountsReplaceOursAndNothingGoesBelowZero) {
  Grant({{.id = herb, .nums = 9}});
  Receive(GameMessage_GCBuyStaminaRET{.items = {{.id = herb, .nums = 1}, {.id = goldId, .nums = 1}}});
  EXPECT_EQ(bag.GetItem(goldId), nullptr);
  Receive(GameMessage_GCSyncSummonerFrameRET{.portrait = {herb, herb}});
  EXPECT_EQ(bag.GetItem(herb)->nums, 0);
  Grant({{.id = herb, .nums = INT_MAX}, {.id = herb, .nums = INT_MAX}});
  EXPECT_EQ(bag.GetItemCount(herb), INT_MAX);
}

TEST_F(Bag, APieceThatLeavesUnseenIsNoLongerNew) {
  const equipInfo piece{.guid = 7};
  Grant({{.equip = piece}});
  ASSERT_TRUE(bag.HaveNewEquip());
  bag.RemoveEquipList({piece});
  EXPECT_FALSE(bag.HaveNewEquip());
}

TEST_F(Bag, GrowsWithEachExtensionAndStaysAtTheLast) {
  const LoadedTable<BagExtendDataSet> sizes{R"({"BagExtendList": [{"id": 1, "bag_type": 1, "bag_extend": 55},
      {"id": 2, "bag_type": 1, "min": 1, "max": 2, "bag_extend": 60}, {"id": 3, "max": 9, "bag_extend": 999}]})"};
  for (const auto& [extensions, capacity] : {std::pair{0, 50}, {1, 55}, {2, 60}, {3, 60}, {9, 60}}) {
    Me().herobag_extendtimes = extensions;
    EXPECT_EQ(bag.GetCurHeroBagCount(), capacity) << extensions;
  }
}

TEST_F(Bag, OffersThePortraitsThatAreOwnedOrCanBeHadNow) {
  const auto& rows = heads->playerHeadList;
  EXPECT_THAT(bag.GetChannelHeadList(rows), testing::ElementsAre(&rows[1]));
  Grant({{.id = portrait, .nums = 1}});
  EXPECT_THAT(bag.GetChannelHeadList(rows), testing::ElementsAre(&rows[0], &rows[1]));
}

}  // namespace
}  // namespace vextor
