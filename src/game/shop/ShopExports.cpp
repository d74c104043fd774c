#include "game/shop/ShopExports.h"

#include "game/player/MirrorExports.h"
#include "game/shop/Sale.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ServerShopData.h"
#include "game/shop/ShopTabs.h"

namespace vextor {
namespace {

void ExportOffers(Client& client) {
  client.Export<GoodsData>().Members<&GoodsData::offer, &GoodsData::isRandom>().Property(
      "rawData", [](const GoodsData& goods) { return goods.rawData; });

  using Offer = ServerShopItemData;
  client.Export<Offer>()
      .Members<&Offer::item, &Offer::fashionType, &Offer::dataid, &Offer::icon, &Offer::colorQuality, &Offer::star,
               &Offer::level, &Offer::SetFashionType, &Offer::GetTag, &Offer::IsTimeOut, &Offer::TimeCheck>()
      .Property("sellOut", &Offer::sellOut)
      .Property("leftNum", &Offer::leftNum)
      .Property("numLimit", &Offer::numLimit)
      .Property("isDiscount", &Offer::isDiscount)
      .Property("isDiscountYear", &Offer::isDiscountYear)
      .Property("goodsData", [](const Offer& offer) { return offer.goodsData; })
      .Property("commonItem", [](const Offer& offer) { return offer.commonItem; })
      .Function("GetTimeOut", [](Offer&, std::string_view end) { return TimeLeftTo(end); })
      .Constructor<shopItem, int>();
  client.Export<ShopFashionType>().Values<ShopFashionType::COMMON>();
}

void ExportOpenShop(Client& client) {
  using Shop = ServerShopData;
  client.Export<Shop>()
      .Members<&Shop::shopId, &Shop::refreshTime, &Shop::refreshCount, &Shop::GetGoods, &Shop::GetRefreshData>()
      .Property("itemList", [](const Shop& shop) { return shop.itemList; })
      .Property("shopData", [](const Shop& shop) { return shop.shopData; })
      .Function("SetGoods",
                [](Shop& shop, const LuaValue& oneOrAll) -> GoodsPtr {
                  if (!oneOrAll.Table().Get("id").IsNil()) return shop.SetGoods(FromLua<shopItem>(oneOrAll));
                  shop.SetGoods(FromLua<std::vector<shopItem>>(oneOrAll));
                  return nullptr;
                })
      .Function("SortList", [](Shop&, const LuaTable& list) { SortInPlace<GoodsPtr>(list, Shop::SortList); })
      .Function("GetFashionItem",
                [](Shop&, std::optional<std::vector<GoodsPtr>> offers) {
                  return Shop::GetFashionItem(offers.value_or(std::vector<GoodsPtr>{}));
                })
      .Constructor<int, int64_t, int>()
      .Constructor<ShopData>();

  // The dots of the tabs are ServerMonthCard's; a shop has none of its own.
  for (const char* dot : {"IsHaveShopRed", "IsHaveShopRedIndex"}) {
    client.Export<Shop>().Function(dot, [](Shop&, int) { return false; });
  }
}

}  // namespace

void ExportShop(Client& client) {
  ExportOffers(client);
  ExportOpenShop(client);

  using Secret = ServerSecretShopData;
  client.Export<Secret>()
      .Members<&Secret::SendGetSecretShopData, &Secret::InitSecretShopDataFromServer, &Secret::SetServerSecretShopData,
               &Secret::SetNGoods, &Secret::SetRGoods, &Secret::IsHaveSecretShop, &Secret::IsHaveFaceActivity,
               &Secret::CheckSecretShop, &Secret::GoYuanBaoBuy, &Secret::GoLingshiBuy, &Secret::OnSecretShopBuyRet,
               &Secret::cfgid, &Secret::level, &Secret::view, &Secret::itemlistN, &Secret::itemlistR, &Secret::endTime,
               &Secret::price_n, &Secret::price_r>();

  ExportRecord<ServerSecretShopData>(client, "serverSecretShopData");
  client.Export<ServerDataManager>().Property(
      "shopData", [](ServerDataManager&) { return Mirror<OpenShop>().data; },
      [](ServerDataManager&, std::shared_ptr<ServerShopData> shop) { Mirror<OpenShop>().data = std::move(shop); });
  client.exports->Records<ShopItemBuyWindowArgs, ShopGiftItemBuyWindowArgs>();
  client.Export<ServerDataManager>().Function(
      "ShopIsLock", [](ServerDataManager&, const ShopData* shop) { return shop && ShopIsLock(*shop); });
  ExportOnMirror<SendMsgShopInfo, SendMsgShopBuy, SendSecretShopBuy>(client);
}

}  // namespace vextor
