/*
 * Feeds server replies into the client's shops, gift packs and secret shop, and checks what a
 * script, a sale or the list of sent requests then shows. The fixture loads small tables shared by
 * the tests, and some tests add rows of their own. Many terms lie in 2020 or 2999, so they are
 * clearly over or still open, while the weekday cases set the server clock first.
 */
#include "framework/tables/ConstantTables.h"
#include "framework/tables/TextTables.h"
#include "game/account/FetchChain.h"
#include "game/bag/ServerBagData.h"
#include "game/hero/HeroFashionTables.h"
#include "game/shop/Sale.h"
#include "game/shop/ServerGiftShop.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopData.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class ShopMirror : public MirrorTest {
 protected:
  static void SetClock(std::string_view time) {
    TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr(time)));
  }

  LoadedTable<HeroFashionDataSet> skins{R"({"HeroFashionMainList": [{"id": 51}]})"};
  // Rows 21 to 26 all sell goods 2, which is skin 51, and differ in their sale, discount and tag
  // terms. The tests tell them apart by these dates, so a changed date changes what a case proves.
  LoadedTable<ShopDataSet> rows{
      R"({"shopList": [{"id": 1}], "goodsList": [{"id": 1, "materialid": 7}, {"id": 2, "goodstype": 4, "materialid": 51}],
      "commonShopItemList": [
        {"id": 11, "sort": 2, "idgoods": 1, "limitbuytype": 1, "limitbuynum": 3}, {"id": 12, "sort": 1, "idgoods": 1},
        {"id": 21, "idgoods": 2, "tag": 1, "limittag": 2},
        {"id": 22, "sort": 9, "idgoods": 2, "startselltime": "2020-01-01 00:00", "endselltime": "2999-01-01 00:00", "limittag": 2, "tagendtime": "2999-01-01 00:00"},
        {"id": 23, "idgoods": 2, "startdiscounttime": "2020-01-01 00:00", "enddiscounttime": "2999-01-01 00:00"},
        {"id": 24, "idgoods": 2, "startselltime": "2020-01-01 00:00", "endselltime": "2020-02-01 00:00"},
        {"id": 25, "idgoods": 2, "startselltime": "2998-01-01 00:00", "startdiscounttime": "2020-01-01 00:00", "enddiscounttime": "2999-01-01 00:00"},
        {"id": 26, "idgoods": 2, "price": 9, "discount": 5, "startdiscounttime": "2020-01-01 00:00", "enddiscounttime": "2020-02-01 00:00"}]})"};
};

TEST_F(ShopMirror, APurchaseCountsAgainstTheLimitAndIsPaidFromTheBag) {
  Mirror<ServerBagData>().SetItem({.id = 9, .nums = 10});
  // Item 99 has no row in the table and item 12 comes twice. Both must survive: the two 12s come
  // first with sort 1, then 11 with sort 2, and the unknown 99 goes last. Items without a limit
  // report -1 left.
  Receive(GameMessage_GCShopInfoRET{
      .id = 1, .shopItems = {{.id = 99}, {.id = 11}, {.id = 12}, {.id = 12}}, .refreshMaterial = 9, .refreshNum = 1});
  // Three bought of a limit of three leave 0 of item 11. Item 9 ends at 3 because the shop reply
  // takes 1 for the refresh and this reply takes 6: 10 - 1 - 6 = 3.
  Receive(GameMessage_GCShopBuyRET{.shopitemid = shopItem{.id = 11, .buycount = 3},
                                   .rewards = rewardsdata{.normal = rewardsInfo{.items = {{.id = 7, .nums = 3}}}},
                                   .moneytype = 9,
                                   .moneynum = 6});

  EXPECT_EQ(AskScript(R"(local said = {}
      for _, offer in ipairs(mirror.shopData.itemList) do table.insert(said, offer.item.id .. ":" .. offer.leftNum) end
      return table.concat(said, " "))"),
            "12:-1 12:-1 11:0 99:-1");
  EXPECT_EQ(Mirror<ServerBagData>().GetItemCount(7), 3);
  EXPECT_EQ(Mirror<ServerBagData>().GetItemCount(9), 3);

  // After a failed purchase the client asks for the shop's contents again, with the refresh type
  // that stands for no refresh.
  Receive(GameMessage_GCShopBuyRET{.result = 4602, .id = 1});
  EXPECT_EQ(Sent<GameMessage_CGShopInfo>().at(0).refresh, SHOPREFRESH_TYPE_NO);
}

TEST_F(ShopMirror, AScriptsTabsKeepTheirPlacesWhenAShopOpens) {
  const LoadedTable<ShopDataSet> shops{
      R"({"shopList": [{"id": 1, "shopname": 4, "playerlvlimit": 9}, {"id": 2, "shopname": 5}]})"};
  const auto tabs = [] {
    return AskScript(R"(local cards = mirror.serverMonthCardData
                        return #cards:GetShopListName() .. " " .. cards:GetShopSecondList(0)[1].id)");
  };
  FetchChain::Instance().Start();
  // At level 1 shop 1 is barred by its limit of 9, so there is one name and shop 2 comes first.
  // Reaching level 9 must not insert shop 1, because a script that remembers tabs by position
  // would then point at the wrong one.
  for (const int level : {1, 9}) {
    Me().level = level;
    EXPECT_EQ(tabs(), "1 2");
  }

  // A different role followed by a new start of the chain lets the list be built again. The level
  // is still 9, so both shops are in it and shop 1 leads.
  Me().guid = 9;
  FetchChain::Instance().Start();
  EXPECT_EQ(tabs(), "2 1") << "another role's";
}

TEST_F(ShopMirror, ASkinsTermsFollowTheClock) {
  using enum ShopFashionType;
  // Item 21 has a limittag but no tagendtime and shows its plain tag 1, while the tagendtime of 22
  // is still ahead, so its limittag 2 wins. Item 24 ended in 2020 and has no sale type left.
  const struct {
    int id;
    ShopFashionType type;
    bool discount;
    int tag;
  } cases[] = {{21, COMMON, false, 1}, {22, LIMITTIMEBUY, false, 2}, {23, DISCOUNT, true, 0}, {24, NOT, false, 0}};
  for (const auto& [id, type, discount, tag] : cases) {
    const ServerShopItemData offer({.id = id}, SHOP_TYPE_NORMAL);
    EXPECT_EQ(std::tuple(offer.fashionType, offer.isDiscountYear(), offer.GetTag()), std::tuple(type, discount, tag))
        << id;
  }

  ServerShopData shop(1, 0, 0);
  // Item 22 has sort 9 and therefore stands behind 24, at index 1. The search has to pass over the
  // expired offer instead of stopping at the first one for the skin.
  shop.SetGoods({{.id = 24}, {.id = 22}});
  EXPECT_EQ(shop.GetSkinOnSale(51), shop.itemList[1]) << "the sale of the first is over";
  // The discount of 25 is running, but its sale begins only in 2998, so a valid discount alone
  // does not put a skin on sale.
  shop.SetGoods({{.id = 24}, {.id = 25}});
  EXPECT_EQ(shop.GetSkinOnSale(51), nullptr) << "over, and not begun";
  // Item 26 has no sale dates and stays on offer. Only its discount ended, so the price is the
  // full 9 and not 5.
  shop.SetGoods({{.id = 26}});
  ASSERT_NE(shop.GetSkinOnSale(51), nullptr);
  EXPECT_EQ(shop.GetSkinOnSale(51)->UnitPrice().Unit(), 9) << "only the discount is over";
}

TEST_F(ShopMirror, OnlyMoneyLimitsAPackWithoutALimit) {
  constexpr int currency = 9;
  const LoadedTable<GiftPackDataSet> packs{R"({"GiftPackList": [{"id": 1, "currencytype": 9, "currencyprice": 5}]})"};
  Mirror<ServerBagData>().SetItem({.id = currency, .nums = 7});
  const auto whyNoSecond = [](const GiftPackData& pack) {
    return GiftSale(std::make_shared<ServerGiftItemData>(pack)).WhyNoMore(1);
  };
  // WhyNoMore(1) asks what prevents a second pack when one is chosen. Two would cost 10 and the
  // bag holds 7, so money is the reason; with a limit of one, the limit is named first.
  EXPECT_EQ(whyNoSecond({.id = 1, .Price = 5}), "GIFTPACK_CURRENCY_UNENOUGH");
  EXPECT_EQ(whyNoSecond({.id = 1, .limitBuyType = 1, .limitBuyNum = 1, .Price = 5}), "SHOP_TIMES_NOTENOUGH");
}

TEST_F(ShopMirror, TheSecretOfferIsBoughtOnceAndOnlyWhatCanBePaid) {
  ServerSecretShopData& shop = Mirror<ServerSecretShopData>();
  const HeardEvent closed(MessageDefine::OnCloseShop);
  Me().currency_1 = 30;
  Receive(GameMessage_GCSecretShopInfoRET{
      .shopdata = {
          {.level = 1, .expirytime = TimeDataTool::GetCurrentTimeAsLong() + 60, .price_n = 30, .price_r = 30}}});
  // Neither call may send a purchase here. The second, made with true, opens the currency check
  // window instead.
  shop.GoLingshiBuy();
  shop.GoYuanBaoBuy(true);
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::CheckSecretBuyCurrency));
  EXPECT_THAT(Sent<GameMessage_CGSecretShopBuy>(), testing::IsEmpty());

  // The simulated server stays silent, so the second tap surely comes before the reply, which the
  // test then delivers itself. Once it has arrived the offer is gone, and the third call sends
  // nothing either.
  server.Inject(GameMessage_CGSecretShopBuy::messageId, practice::Fault::Silence);
  shop.GoYuanBaoBuy(false);
  shop.GoYuanBaoBuy(false);  // a second tap before the reply
  Receive(GameMessage_GCSecretShopBuyRet{});
  EXPECT_FALSE(shop.IsHaveSecretShop());
  shop.GoYuanBaoBuy(false);
  EXPECT_EQ(Sent<GameMessage_CGSecretShopBuy>().size(), 1u);
  EXPECT_EQ(closed.all.size(), 2u);
}

TEST_F(ShopMirror, APacksStateFollowsItsTermsAndTheClock) {
  LoadedTable<GiftPackDataSet> packs{R"({"GiftPackList": [{"id": 1}, {"id": 2, "limitedays": 7}, {"id": 3}]})"};
  const LoadedTable<ConstantDataSet> constants{R"({"constantDatas": [{"name": "system_refresh_time", "value": "5"}]})"};
  const LoadedTable<DescriptionDataSet> texts{
      R"({"clientDescriptionList": [{"id": "GIFTPACK_DAY", "DescriptionText": "{0} days"}]})"};
  const std::string past = "2020-01-01 00:00", future = "2999-01-01 00:00";
  const GiftPackData mondays{.id = 1, .Price = 5, .weekday = {1}};
  // This is one minute before the hour in system_refresh_time, so a day that turns at 5 is still
  // Monday, the day of the weekday pack.
  SetClock("2026-01-06 04:59");  // a Tuesday
  // The price matters as well as the dates: an ended sale is FREE without a price and SOLDOUT at
  // 5. A sale still to open is WAITBUY only if its displayTime has come. Pack 9 has no row and is
  // not shown.
  const std::pair<GiftPackData, GiftItemStateEnum> cases[] = {
      {mondays, GIFT_STATE_WEEKSHOW},
      {{.id = 9}, GIFT_STATE_NOSHOW},
      {{.id = 1, .OffSellTime = past}, GIFT_STATE_FREE},
      {{.id = 1, .limitBuyType = 2, .limitBuyNum = 1, .buyNum = 1}, GIFT_STATE_FREESELLOUT},
      {{.id = 2, .limitBuyType = 5, .Price = 5, .remaindays = 1}, GIFT_STATE_DAYSWAIT},
      {{.id = 1, .OffSellTime = past, .Price = 5}, GIFT_STATE_SOLDOUT},
      {{.id = 1, .OnSellTime = future, .Price = 5, .displayTime = past}, GIFT_STATE_WAITBUY},
      {{.id = 1, .OnSellTime = future, .Price = 5}, GIFT_STATE_LIMITTIMEBUY},
  };
  for (const auto& [pack, state] : cases) EXPECT_EQ(ServerGiftItemData(pack).state, state);

  // From Wednesday the 7th to the next Monday, the 12th, it is five days, which fill the {0} of
  // the text.
  SetClock("2026-01-07 12:00");
  EXPECT_EQ(ServerGiftItemData(mondays).onsellTime(), "5 days");

  Receive(GameMessage_GCGiftShopInfoRET{
      .giftInfo = {mondays, {.id = 3, .Priority = 9}, {.id = 2, .limitBuyType = 6, .FinishHide = 1}}});
  // The answer joins a count and an id: two of the three packs remain, and pack 3 leads with its
  // Priority of 9.
  EXPECT_EQ(
      AskScript("local gifts = mirror.serverGiftShop gifts:Rank() return #gifts.itemList .. gifts.itemList[1].data.id"),
      "23");
}

}  // namespace
}  // namespace vextor
