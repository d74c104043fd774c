/*
 * Uses the shop as a player does: opens pages and popups, presses buttons, moves the server clock
 * and counts the requests that leave. The fixture's handlers for shop info and purchases do
 * nothing, so replies to them come through Receive and a test can act between request and answer.
 * Several tests keep one rule: a price that changed behind an open popup is shown on the first
 * press, and only the next press buys. The last tests cover charge prices by store and the choice
 * of currency overseas.
 */
#include "game/bag/BagExtension.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/pay/ChargeRules.h"
#include "game/pay/PayTables.h"
#include "game/player/PlayerMessages.h"
#include "game/sdk/EditorSDK.h"
#include "game/shop/Sale.h"
#include "game/shop/ServerShopData.h"
#include "game/shop/ShopWindowArgs.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class ShopPage : public RulesTest {
 protected:
  ShopPage() {
    server.OnSession<GameMessage_CGShopInfo>([](auto&, auto&) {});
    server.OnSession<GameMessage_CGShopBuy>([](auto&, auto&) {});
  }

  static Node Shelf(const std::string& path) { return Find("ShopWindow", "goodsShelveComponent/" + path); }
};

TEST_F(ShopPage, ARowIsShownByItsKindWhateverItsPlaceAmongTheTabs) {
  const LoadedTable<ShopDataSet> rows(R"({"shopList": [
      {"id": 1, "shopname": 9100010, "shoptag": 9100012, "order": 10, "shopclienttype": 2},
      {"id": 2, "shopname": 9100010, "shoptag": 9100011, "order": 11, "shopclienttype": 2, "playerlvlimit": 9},
      {"id": 3, "shopname": 7, "shoptag": 71, "order": 21, "shoptype": 1}, {"id": 4, "shopname": 7, "shoptag": 72, "order": 20},
      {"id": 5, "shopname": 9100018, "shopclienttype": 3}],
      "randomShopRefreshList": [{"currency": 13000000, "price": 25}]})");

  Windows().GoToPage(WindowPage::ShopWindow);
  EXPECT_EQ(Find("ShopWindow", "shop1List").Count(), 2);
  EXPECT_TRUE(Shelf("exchangeList").OnScreen()) << "a charge group of one shop, as the first tab";
  // The page opens on the charge group, whose goods need no shop info from the server.
  EXPECT_THAT(Sent<GameMessage_CGShopInfo>(), testing::IsEmpty());

  // Shop 3 has order 21 and shop 4 has 20, so shop 3 is second in its group and the selected index
  // is 1.
  Windows().GoToPage(WindowPage::ShopWindow, ShopWindowArgs{3});
  // The refresh time is already five seconds past. The countdown must stop at zero and not go
  // negative while the next contents are awaited.
  Receive(GameMessage_GCShopInfoRET{.id = 3, .refreshtime = TimeDataTool::GetCurrentTimeAsLong() - 5});
  EXPECT_EQ(Find("ShopWindow", "shop2List").Index(), 1);
  EXPECT_EQ(Find("ShopWindow", "refreshCost").Text(), "25");
  EXPECT_EQ(Find("ShopWindow", "countdown").Text(), "00:00:00");
}

TEST_F(ShopPage, TheMostIsWhatThePurseAndTheLimitAllow) {
  const LoadedTable<ShopDataSet> rows(R"({"commonShopItemList": [
      {"id": 1, "moneyid": 15000000, "price": 30, "limitbuytype": 1, "limitbuynum": 5},
      {"id": 2, "moneyid": 15000000, "price": 1}, {"id": 3, "moneyid": 15000000}]})");
  // The most is the smaller of what the money and the limit allow. With 100 gold at 30 each it is
  // 3, though the limit is 5; with 4 of 5 already bought it is 1. A purse of 2^40 at price 1 is
  // cut to INT_MAX, which an int count can hold, and a row without a price gives 0 instead of a
  // division by zero.
  const struct {
    int offer, bought;
    int64_t gold;
    int most;
    Refusal why;
  } cases[] = {{1, 0, 100, 3, Says("RESOURCE_LACK", "铜钱")},
               {1, 4, 100, 1, "SHOP_TIMES_NOTENOUGH"},
               {2, 0, 7, 7, Says("RESOURCE_LACK", "铜钱")},
               {2, 0, int64_t{1} << 40, INT_MAX, Says("RESOURCE_LACK", "铜钱")},
               {3, 0, 100, 0, Says("RESOURCE_LACK", "铜钱")}};
  for (const auto& [offer, bought, gold, most, why] : cases) {
    Me().gold = gold;
    const GoodsSale sale(std::make_shared<ServerShopItemData>(shopItem{offer, bought}, SHOP_TYPE_NORMAL));
    EXPECT_EQ(sale.GetMaxNum(), most) << offer;
    // The question is why nothing can be added to the largest choice. It is asked for at least 1,
    // since a most of 0 is no amount one can choose. At the INT_MAX cap the answer is still the
    // lack of money.
    EXPECT_EQ(sale.WhyNoMore(std::max(most, 1)), why) << offer;
  }
}

TEST_F(ShopPage, ADiscountThatEndsUnderTheFingerIsShownBeforeAnythingIsBought) {
  const LoadedTable<ShopDataSet> rows(R"({"shopList": [{"id": 1}], "goodsList": [{"id": 1, "materialid": 20000001}],
      "commonShopItemList": [{"id": 1, "idgoods": 1, "moneyid": 15000000, "price": 30, "discount": 10,
                              "startdiscounttime": "2026-01-01 00:00", "enddiscounttime": "2026-02-01 00:00"}]})");
  Me().gold = 100;
  // One minute before the discount ends, and set before the reply and the popup, so the popup
  // opens with the reduced price.
  TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-01-31 23:59")));
  Receive(GameMessage_GCShopInfoRET{.id = 1, .shopItems = {{.id = 1}}});
  const Node popup = Windows()
                         .OpenEnforceWindow(EnforceWindowPage::ShopItemBuyWindow,
                                            ShopItemBuyWindowArgs{Mirror<OpenShop>().data->itemList.front()})
                         ->ui;
  EXPECT_EQ(popup["buyButton/cost/presentPrice"].Text(), "10");
  EXPECT_TRUE(popup["timeDiscount"].Shown());

  // It is now 00:01 on 1 February and the discount is over, but the popup was drawn with 10. The
  // first press only brings up 30, so the player never pays a price that was not on the screen;
  // the second press buys.
  SkipSeconds(120);
  popup["buyButton"].Fire();
  EXPECT_EQ(popup["buyButton/cost/presentPrice"].Text(), "30");
  EXPECT_THAT(Sent<GameMessage_CGShopBuy>(), testing::IsEmpty());
  popup["buyButton"].Fire();
  EXPECT_EQ(Sent<GameMessage_CGShopBuy>().size(), 1u);
}

TEST_F(ShopPage, TheShelfFollowsADiscountThatBeginsAndAsksForTheNextDaysGoods) {
  const LoadedTable<ShopDataSet> rows(R"({"shopList": [{"id": 1}], "goodsList": [{"id": 1, "materialid": 20000001}],
      "commonShopItemList": [{"id": 1, "idgoods": 1, "moneyid": 15000000, "price": 30, "discount": 10,
                              "startdiscounttime": "2026-01-31 12:00", "enddiscounttime": "2026-02-01 12:00"}]})");
  // After the clock is set, the page gets two seconds of running time in which to notice the new
  // hour.
  const auto setClock = [](std::string_view time) {
    TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr(time)));
    Advance(2);
  };
  setClock("2026-01-31 11:59");
  Windows().GoToPage(WindowPage::ShopWindow);
  Receive(GameMessage_GCShopInfoRET{.id = 1, .shopItems = {{.id = 1}}});
  const Node price = Shelf("goodsList/0/cost/presentPrice");
  EXPECT_EQ(price.Text(), "30");
  setClock("2026-01-31 12:00");
  // The row is looked up again, so the check holds whether the shelf changes the old row or draws
  // a new one.
  EXPECT_EQ(Shelf("goodsList/0/cost/presentPrice").Text(), "10");

  // The goods change with the day at 05:00, not at midnight. At 04:59 the request made on opening
  // is still the only one, and a minute later a second follows. The discount runs until noon and
  // plays no part in this.
  setClock("2026-02-01 04:59");
  EXPECT_EQ(Sent<GameMessage_CGShopInfo>().size(), 1u);
  setClock("2026-02-01 05:00");
  EXPECT_EQ(Sent<GameMessage_CGShopInfo>().size(), 2u);
}

TEST_F(ShopPage, ASkinsDiscountThatEndsUnderTheQuestionIsAskedAboutAnew) {
  const LoadedTable<HeroFashionDataSet> skins(
      R"({"HeroFashionMainList": [{"id": 51, "herogroupid": 2001, "fashionSort": 1}]})");
  const LoadedTable<ShopDataSet> rows(
      R"({"shopList": [{"id": 1}], "goodsList": [{"id": 1, "goodstype": 4, "materialid": 51}],
      "commonShopItemList": [{"id": 1, "idgoods": 1, "moneyid": 15000000, "price": 30, "discount": 10,
                              "startdiscounttime": "2026-01-01 00:00", "enddiscounttime": "2026-02-01 00:00"}]})");
  Me().gold = 100;
  TimeDataTool::SetServerTime(TimeDataTool::GetLongTime(TimeDataTool::TransfromStr("2026-01-31 23:59")));
  Receive(GameMessage_GCShopInfoRET{.id = 1, .shopItems = {{.id = 1}}});
  const HeroFashionArgs wardrobe{.from = FormSysEnum::Shop, .fasionId = 51, .heroGroup = 2001};
  Windows().OpenEnforceWindow(EnforceWindowPage::HeroFashionWindow, wardrobe)->ui["cmptSkin/buy"].Fire();
  // The window is searched on each call, because the question may have been opened anew since the
  // last one.
  const auto asked = [] { return Find("PropsConfirmationWindow", "numType2").Text(); };
  const auto yes = [] { Find("PropsConfirmationWindow", "OKButton2").Fire(); };
  EXPECT_EQ(asked(), "10");

  // The discount ends while the question is open. A yes to 10 is no consent to 30, so the first
  // yes sends nothing and brings the question back with the full price.
  SkipSeconds(120);
  yes();
  EXPECT_THAT(Sent<GameMessage_CGShopBuy>(), testing::IsEmpty());
  EXPECT_EQ(asked(), "30");
  yes();
  EXPECT_EQ(Sent<GameMessage_CGShopBuy>().size(), 1u);
}

TEST_F(ShopPage, ABagThatHasGrownUnderItsPopupIsShownBeforeTheNextStepIsBought) {
  Me().currency_1 = 500;
  const Node popup =
      Windows().OpenEnforceWindow(EnforceWindowPage::BagextensionWindow, BagextensionWindowArgs{HERO_BAG})->ui;
  Me().herobag_extendtimes = 1;  // the answer was lost, and a new record has come
  // The event makes the open popup read the count again. The player has therefore seen the new
  // state before pressing, and the first press may buy at once, unlike a price that changed
  // unnoticed.
  InvokeEvent(MessageDefine::OnAttrRefresh);
  EXPECT_EQ(popup["already"].Text(), "1");
  popup["OK"].Fire();
  EXPECT_EQ(Sent<GameMessage_CGExtendHeroBag>().size(), 1u);
}

TEST_F(ShopPage, ThePushThatEmptiesThePurseDoesNotLetASecondTapBuyFewer) {
  const LoadedTable<ShopDataSet> rows(R"({"shopList": [{"id": 1}], "goodsList": [{"id": 1, "materialid": 20000001}],
      "commonShopItemList": [{"id": 1, "idgoods": 1, "moneyid": 15000000, "price": 30, "quantityselection": 1}]})");
  Me().gold = 90;
  Receive(GameMessage_GCShopInfoRET{.id = 1, .shopItems = {{.id = 1}}});
  const ShopItemBuyWindowArgs offer{Mirror<OpenShop>().data->itemList.front()};
  const Node popup = Windows().OpenEnforceWindow(EnforceWindowPage::ShopItemBuyWindow, offer)->ui;
  // One press raises the amount from 1 to 2, which costs 60 of the 90 gold.
  popup["numSelect/addButton"].Fire();
  popup["buyButton"].Fire();
  // The new purse comes before the answer to the purchase. With 30 gold only one piece is
  // affordable, so a popup that merely lowered the amount would let the second tap buy one more.
  // While the first purchase is unanswered, no other may leave.
  Receive(GameMessage_GCAttrRefresh{.attr = attrRefresh{.gold = 30}});
  popup["buyButton"].Fire();
  EXPECT_EQ(Sent<GameMessage_CGShopBuy>().size(), 1u);
}

TEST_F(ShopPage, AGiftIsRefusedAfterItsSaleAndForTheBagThatItsRowNames) {
  const LoadedTable<GiftPackDataSet> rows(R"({"GiftPackList": [{"id": 1, "checkBag": 3}]})");
  const GiftSale sale(std::make_shared<ServerGiftItemData>(
      GiftPackData{.id = 1, .OnSellTime = "2020-01-01 00:00", .OffSellTime = "2999-01-01 00:00", .Price = 1}));
  // With these limits at zero the bags count as full, so the message reveals which of them the
  // row's checkBag of 3 refers to.
  Constants({{"initial_heros_limit", 0}, {"equip_num_max", 0}, {"equipbag_initial_grid", 0}});
  EXPECT_EQ(sale.Buy(1), Purchase::Refused);
  EXPECT_EQ(Toast(), Says("EQUIP_BAG_FULL"));

  // The end of the sale is read at the moment of buying, not when the sale object was made. It is
  // also checked before the bag, which is still full here.
  sale.gift->data.OffSellTime = "2021-01-01 00:00";
  EXPECT_EQ(sale.Buy(1), Purchase::Refused);
  EXPECT_EQ(Toast(), Says("GIFTPACK_EXPIRE"));
}

TEST(ChargePrices, FollowTheStoreAndThePlayersChoice) {
  using enum MoneyType;
  // The prices differ from each other, so a price taken from the wrong field shows up in the text.
  const RechargeTableData product{.rmbIOSprice = 1,
                                  .rmbAndroidprice = 2,
                                  .twdIOSprice = 3,
                                  .twdAndroidprice = 4,
                                  .hkdIOSprice = 5,
                                  .hkdAndroidprice = 6,
                                  .usdIOSprice = 0.99f,
                                  .krwIOSprice = 1200,
                                  .krwAndroidprice = 119000};
  // Each row gives the platform, the stored choice and the expected text. The choice does not
  // count everywhere: PAY_PLATFORM_VARNEL_MYCARD shows NT$ although HKD is stored, and on
  // PAY_PLATFORM_VARNEL_IOS a stored RMB falls back to NT$. The dollar price keeps its cents,
  // while the won prices have no decimals.
  const std::tuple<PayPlatform, MoneyType, std::string> stores[] = {{PAY_PLATFORM_IOS, HKD, "￥2"},
                                                                    {PAY_PLATFORM_VARNEL_IOS, RMB, "NT$3"},
                                                                    {PAY_PLATFORM_VARNEL_IOS, USD, "$ 0.99"},
                                                                    {PAY_PLATFORM_VARNEL_ANDROID, HKD, "HK$6"},
                                                                    {PAY_PLATFORM_VARNEL_MYCARD, HKD, "NT$4"},
                                                                    {PAY_PLATFORM_KR_IOS, None, "₩1200"},
                                                                    {PAY_PLATFORM_KR_ANDROID, None, "₩119000"}};
  for (const auto& [platform, stored, price] : stores)
    EXPECT_EQ(PriceOfProduct(product, ChargeCurrency(platform, stored), platform), price);
}

// Reports an overseas Android store, one of those where the stored currency decides the price.
struct OverseasBridge : EditorSDK {
  PayPlatform GetPayPlatformId() const override { return PAY_PLATFORM_VARNEL_ANDROID; }
};

class OverseasShop : public GameTest {};

TEST_F(OverseasShop, AsksForTheCurrencyUntilOneIsConfirmed) {
  // The bridge is registered before the client enters the city, so the platform is already the
  // overseas one when the shop opens.
  world.client.bridges["EditorSDK"] = Make<OverseasBridge>;
  EnterCity();
  // Opens the shop and returns the currency question, or an empty node if the player is not asked.
  // The half second lets the question appear.
  const auto enter = [] {
    const Node pane = Windows().GoToPage(WindowPage::ShopWindow, ShopWindowArgs{10})->pane;
    Advance(0.5);
    return pane.Find("ChooseCurrency");
  };
  const auto price = [] { return Find("ShopWindow", "goodsShelveComponent/rechargeList/0/price").Text(); };

  const Node declined = enter();
  ASSERT_TRUE(declined);
  // Going back closes the question without storing a choice. Prices then show in NT$, and the next
  // visit asks again.
  Windows().OnClickMachineBack();
  EXPECT_FALSE(declined);
  EXPECT_EQ(price(), "NT$30");

  // The choice takes effect only after the warning is confirmed. From then on prices are in HK$
  // and the question stays away.
  enter()["moneyType1"].Fire();
  Find("WarningWindow", "OKButton2").Fire();
  EXPECT_EQ(price(), "HK$8");
  EXPECT_FALSE(enter());
}

}  // namespace
}  // namespace vextor
