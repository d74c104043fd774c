#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/bag/ui/BuffItemList.h"
#include "game/bag/ui/ItemIcon.h"
#include "game/battle/BattleRoom.h"
#include "game/equipment/ui/EquipTip.h"
#include "game/hero/HeroFashionTables.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/rewards/RewardPopups.h"
#include "game/story/LevelTables.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class ItemWidgets : public MirrorTest {
 protected:
  ~ItemWidgets() override { host.Dispose(); }

  template <class T>
  T& Put() {
    return host.Put(Node::Create(T::item)).template As<T>();
  }

  const Node host = Stage::Root().Put(Node::Create());
};

TEST_F(ItemWidgets, AShortMaterialIsRedAndCanBeMadeUnlessItIsTheLowest) {
  auto& icon = Put<ItemIcon>();
  EXPECT_EQ(icon.Init(20'000'001, 2, 5, /*needBar=*/true).ui.PageName("GroUp"), "Null");
  EXPECT_EQ(icon.Init(20'000'002, 2, 5, /*needBar=*/true).ui.PageName("GroUp"), "Show");
  EXPECT_NE(icon.ui["curNum"].Tint(), icon.ui["aimNum"].Tint());
  EXPECT_EQ(icon.Init(20'000'002, 5, 5, /*needBar=*/true).ui.PageName("GroUp"), "Null");
  EXPECT_EQ(icon.ui["curNum"].Tint(), icon.ui["aimNum"].Tint());
  EXPECT_EQ(icon.Init(20'000'002, 7, 0).ui["num"].Text(), "7");
}

TEST_F(ItemWidgets, ARewardLeavesOutASkinThatWasOwnedAndItsEndMayOpenTheNext) {
  const rewardsdata skins{.normal = rewardsInfo{.items = {{.id = 43'002'001, .existType = 1}, {.id = 43'002'001}}}};
  int ended = 0;
  ShowRewardWarning(skins, [&] { ShowRewardWarning(skins, [&] { ++ended; }); });
  EXPECT_EQ(Find("RewardWarningWindow", "itemList/itemListVertical").Count(), 1);
  Windows().OnClickMachineBack();
  EXPECT_EQ(ended, 0);
  Windows().OnClickMachineBack();
  EXPECT_EQ(ended, 1);
}

TEST_F(ItemWidgets, OfALongListOfRewardsOnlyTheIconsInViewAreMade) {
  rewardsInfo many{.items = std::vector<itemInfo>(100'000, {.id = 20'000'001, .nums = 3}),
                   .heroes = {{.config_id = 20010}}};
  ShowRewardWarning(rewardsdata{.normal = many});
  const Node list = Find("RewardWarningWindow", "itemList/itemListVertical");
  EXPECT_EQ(list.Count(), 1001);
  EXPECT_LT(list.Children().size(), 100u);
  EXPECT_TRUE(list.Reach("1000"));
}

TEST_F(ItemWidgets, OnlyAnUnwornPieceOfOnesOwnIsForSale) {
  const auto forSale = [&](const equipInfo& piece) {
    auto& tip = Put<EquipTip>();
    tip.Init(std::make_shared<ServerEquipData>(piece), EquipMenu::Actions);
    return tip.ui["sellButton"].Shown();
  };
  const equipInfo spare{.id = 50'000'101, .guid = 1}, worn{.id = 50'000'101, .guid = 2, .equip_hero_guid = 9};
  Mirror<ServerBagData>().UpdateEquipList({spare, worn});
  EXPECT_TRUE(forSale(spare));
  EXPECT_FALSE(forSale(worn));
  EXPECT_FALSE(forSale({.id = 50'000'101, .guid = 3}));
}

TEST_F(ItemWidgets, InBattleATimedBuffTakesThePlaceOfOneWithUses) {
  const LoadedTable<LevelDataSet> levels(R"({"levelInfoList": [{"id": 1, "gameplayType": 1, "difficultyType": 1}]})");
  BattleRoom battle(ModType::Battle_Story);
  battle.config_id = 1;
  const buffInfo byUse{.id = 70'000'001, .remain_times = 3, .dislodgetype = 3},
      timed{.id = 70'000'002, .dislodgetype = 2};
  Mirror<ServerBuffData>().infos = {byUse};
  auto& buffs = Put<BuffItemList>();
  buffs.InitTimeList();
  EXPECT_EQ(buffs.ui["timeList"].Count(), 0) << "the player's level is too low";

  Me().level = 5;
  Mirror<ServerBuffData>().SetInfos({byUse, timed});
  Advance(1.1);
  ASSERT_EQ(buffs.ui["timeList"].Count(), 1);
  EXPECT_EQ(buffs.ui["timeList/0/time"].Text(), LocalizedDataTool::GetString("DROPBUFF_LESS_THEN_1MIN"));
}

TEST_F(ItemWidgets, APlayersHeadForgetsWhatTheOneBeforeSaid) {
  static std::vector<PlayerInfoWindowArgs> opened;
  struct Menu : EnforceWindowOf<PlayerInfoWindowArgs> {
    void Refresh() override { opened.push_back(args); }
  };
  world.client.Popup(EnforceWindowPage::PlayerInfoWindow, Make<Menu>);
  opened.clear();

  auto& head = Put<IconPlayerHead>();
  ServerPlayerData other;
  other.playerData.guid = 2;
  head.Init(other, PlayerChatInfo{.Guid = 2});
  head.ui.Fire();
  head.Init(other);
  head.ui.Fire();
  head.Init(Mirror<ServerPlayerData>());
  head.ui.Fire();
  ASSERT_EQ(opened.size(), 2u);
  EXPECT_TRUE(opened[0].playerChatInfo);
  EXPECT_FALSE(opened[1].playerChatInfo);
}

}  // namespace
}  // namespace vextor
