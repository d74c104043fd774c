// Items as they are shown, with the tables of the practice world.
#include "engine/ui/Packages.h"
#include "game/activity/ActivityMessages.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/common/CommonEnum.h"
#include "game/hero/HeroTables.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::Pair;
using Tool = ClientRewardListTool;

constexpr int stamina = 12'000'000, gold = 15'000'000, ticket = 20'000'001, card = 40'002'001, piece = 41'002'001,
              armour = 50'000'101, accessory = 50'000'301;

std::vector<std::pair<int, int>> Amounts(const std::vector<itemInfo>& items) {
  std::vector<std::pair<int, int>> amounts;
  for (const itemInfo& item : items) amounts.emplace_back(item.id, item.nums);
  return amounts;
}

/// The icon for a type of item; it remembers what it was given.
template <int type>
struct Icon : IconBase {
  void Fill(const ClientItemData& data, IconStyle given) override {
    shown = data.GetItemId();
    style = given;
  }

  int shown = 0;
  IconStyle style;
};

class Items : public MirrorTest {
 protected:
  template <int type>
  static void Bind() {
    Packages::Instance().Bind<Icon<type>>(IconBase::GetResource(type));
  }
  ~Items() override { list.Dispose(); }

  const Node list = Node::Create("Test", "Rewards");
};

TEST_F(Items, EachKindIsFoundInItsOwnTable) {
  for (const int id : {gold, ticket, card, piece, 45'003'001, armour, 64'000'001, 65'000'001}) {
    const auto item = ItemSetMsgCtrl::GetItemTableData(id);
    ASSERT_TRUE(item) << id;
    EXPECT_EQ(item->itemId, id);
    EXPECT_EQ(item->isCurrent, id == gold) << id;
    EXPECT_EQ(item->isEquip, id == armour) << id;
  }
}

TEST_F(Items, AnItemThatTheTablesLackIsHarmless) {
  for (const int id : {7, 40'999'999, 50'999'999, 64'999'999}) {
    const ClientItemData view = Tool::ViewOf(id);
    EXPECT_EQ(std::tuple(view.GetItemId(), view.GetName(), view.GetIcon(), view.GetQuality()),
              std::tuple(-1, -1, "", 0));
  }
  EXPECT_EQ(ItemSetMsgCtrl::GetItemQualityColor(99), "");
}

TEST_F(Items, WhatIsOwnedShowsItsOwnNumbers) {
  const LoadedTable<HeroDataSet> heroes(R"({
      "heroMainlist": [{"id": 11, "Icon": "crane", "colorQuality": 5, "beforechange": 10}],
      "heroCardlist": [{"id": 40002001, "heroID": 11, "bornStar": 2, "bornLv": 3}],
      "heroStarlist": [{"id": 2, "lvLimit": 20}, {"id": 3, "lvLimit": 30}]})");
  const equipInfo worn{.id = armour + 1, .star = 4, .level = 9, .quality = 2};
  const struct {
    std::string_view name;
    ClientItemData view;
    std::array<int, 6> idQualityStarLevelMaxAwaken;
  } cases[] = {
      {"a card", Tool::ViewOf(card), {card, 5, 2, 3, false, true}},
      {"a card given a quality",
       ClientItemData({.itemId = card, .quality = 4, .level = 1}),
       {card, 4, 0, 1, false, false}},
      {"a hero", Tool::ViewOf(HeroInfo{.config_id = 11, .level = 30, .star_level = 3}), {11, 5, 3, 30, true, true}},
      {"a beast", Tool::ViewOf(GodBeastInfo{.config_id = 11, .level = 17}), {11, 5, 0, 17, false, true}},
      {"a piece", Tool::ViewOf(itemInfo{.id = armour, .equip = worn}), {armour + 1, 2, 4, 9, false, false}},
      {"a piece without a record", Tool::ViewOf(itemInfo{.id = accessory}), {accessory, 3, 2, 0, true, false}},
  };
  for (const auto& [name, view, expected] : cases) {
    EXPECT_EQ((std::array<int, 6>{view.GetItemId(), view.GetQuality(), view.GetStarLevel(), view.GetLevel(),
                                  view.GetIsLevelMax(), view.GetIsAwaken()}),
              expected)
        << name;
  }
  EXPECT_EQ(cases[2].view.GetIcon(), "crane");
}

TEST_F(Items, AResultScreenSortsRewardsIntoItsTwoRows) {
  const std::vector<itemInfo> won{{.id = piece, .nums = 2}, {.id = stamina, .nums = 6}, {.id = ticket, .nums = 1}};
  EXPECT_THAT(Amounts(ItemSetMsgCtrl::GetFixItemList(won, 300)),
              ElementsAre(Pair(gold, 300), Pair(stamina, 6), Pair(14'000'000, 0), Pair(23'000'000, 0)));
  EXPECT_THAT(Amounts(ItemSetMsgCtrl::GetActiveItemList(won, CommonEnum::ActiveItemTypeList)),
              ElementsAre(Pair(piece, 2), Pair(ticket, 1)));

  Mirror<ServerBagData>().InitDataFromServer(won);
  EXPECT_THAT(Amounts(ItemSetMsgCtrl::GetHeroPieceList()), ElementsAre(Pair(piece, 2)));
}

TEST_F(Items, AListGetsTheIconOfEachKindAfterWhatItHolds) {
  Bind<0>();
  Bind<40>();
  Bind<45>();
  const IconStyle tips{.usetip = true};
  EXPECT_EQ(Tool::GetShowItemList(std::vector{armour, gold}, list, tips).size(), 2u);
  Tool::GetShowItemList(std::vector{HeroInfo{.config_id = 2001}}, list);
  Tool::GetShowItemList(std::vector{GodBeastInfo{.config_id = 3001}}, list);
  Tool::GetShowItemList(std::vector{IdNum{.id = ticket, .num = 2}}, list, tips);

  ASSERT_EQ(list.Count(), 5);
  ASSERT_TRUE(list[1].Is<Icon<0>>() && list[2].Is<Icon<40>>() && list[3].Is<Icon<45>>() && list[4].Is<Icon<0>>());
  EXPECT_EQ(list[1].Is<Icon<0>>()->style, tips);
  EXPECT_EQ(list[2].Is<Icon<40>>()->shown, 2001);
  EXPECT_EQ(list[4].Is<Icon<0>>()->style, IconStyle{.shownum = true});
}

TEST_F(Items, ASingleIconCanOpenTheItemsTip) {
  Bind<0>();
  EXPECT_EQ(Tool::GetShowOneItem({ticket, 1}, {}), nullptr);

  IconBase* icon = Tool::GetShowOneItem({ticket, 0}, list, Tool::Tap::ItemTip);
  ASSERT_TRUE(icon);
  EXPECT_FALSE(icon->ui.Is<Icon<0>>()->style.shownum);
  icon->ui.Fire();
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::TipItemWindow));
}

}  // namespace
}  // namespace vextor
