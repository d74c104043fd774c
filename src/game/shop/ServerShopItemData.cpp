#include "game/shop/ServerShopItemData.h"

#include "engine/ui/Packages.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/DropTables.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {

ServerShopItemData::ServerShopItemData(const shopItem& record, int shopType) : item(record) {
  const auto& shops = Table<ShopDataSet>();
  if (shopType == SHOP_TYPE_NORMAL) {
    commonItem = shops.GetCommonShopItem(item.id);
    if (commonItem) goodsData.emplace(*commonItem);
  } else if (const auto* drawn = shops.GetRandomShopItem(item.id); drawn && shopType == SHOP_TYPE_RANDOM) {
    goodsData.emplace(*drawn);
  }
  if (goods()) Describe(*goods());
}

void ServerShopItemData::Describe(const GoodsRawData& row) {
  const auto picture = [this](std::string_view package, std::string_view name) {
    if (!name.empty()) icon = ItemAddress(package, name);
  };
  switch (row.goodstype) {
    case GOODS_STYLE_DROPBOX:
      if (const auto* box = Table<DropDataSet>().GetDropBoxData(row.materialid)) picture("MaterialIcon", box->Icon);
      break;
    case GOODS_STYLE_HERO:
      if (const auto* card = Table<HeroDataSet>().GetHeroCardData(row.materialid)) {
        star = card->bornStar;
        level = card->bornLv;
        if (const auto* hero = Table<HeroDataSet>().GetHeroData(card->heroID)) {
          picture("HeroIcon", hero->Icon);
          colorQuality = hero->colorQuality;
        }
      }
      break;
    case GOODS_STYLE_EQUIP:
      if (const auto* card = Table<EquipDataSet>().GetEquipCard(row.materialid)) {
        colorQuality = card->quality;
        star = card->star;
        level = card->level;
        if (const auto* piece = Table<EquipDataSet>().GetEquipMain(card->equipmainid))
          picture("EquipIcon", piece->icon);
      }
      break;
    case GOODS_STYLE_FASHION:
      if (const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(row.materialid)) {
        dataid = skin->id;
        picture("FashionPicture_shop", skin->shoppic);
        colorQuality = skin->colorQuality;
        SetFashionType();
      }
      break;
  }
}

PurchaseLimit ServerShopItemData::limit() const {
  return goodsData ? PurchaseLimit{goodsData->offer.limitbuytype, goodsData->offer.limitbuynum, item.buycount}
                   : PurchaseLimit{};
}

const std::map<int, std::string> ServerShopItemData::LIMIT_TIP{
    {LIMITBUY_NOLIMIT, ""},
    {LIMITBUY_ALWAYSLIMIT, "LIMIT_BUY_TYPE1"},
    {LIMITBUY_DAYLIMIT, "LIMIT_BUY_TYPE2"},
    {LIMITBUY_WEEKLIMIT, "LIMIT_BUY_TYPE3"},
    {LIMITBUY_MONTHLIMIT, "LIMIT_BUY_TYPE4"},
};

std::string ServerShopItemData::numLimit() const {
  const auto [type, most, bought] = limit();
  const auto tip = LIMIT_TIP.find(type);
  return tip == LIMIT_TIP.end() ? "" : LocalizedDataTool::GetStringWithFormat(tip->second, most, bought);
}

OfferPrice ServerShopItemData::UnitPrice(int moneyIndex) const {
  if (!goodsData) return {};
  const CommonShopItem& offer = goodsData->offer;
  OfferPrice price = moneyIndex == 0 ? OfferPrice{offer.moneyid, offer.price, offer.discount}
                                     : OfferPrice{offer.moneyid2, offer.price2, offer.discount2};
  if (price.discount < 0 || !isDiscount()) price.discount = 0;
  return price;
}

bool ServerShopItemData::isDiscount() const {
  if (!goodsData) return false;
  const CommonShopItem& offer = goodsData->offer;
  return !offer.startdiscounttime.empty() && !CountsDownTo(offer.startdiscounttime) &&
         CountsDownTo(offer.enddiscounttime);
}

bool ServerShopItemData::isDiscountYear() const {
  const auto yearOf = [](DateTime time) {
    return std::chrono::year_month_day(std::chrono::floor<std::chrono::days>(time)).year();
  };
  return isDiscount() &&
         yearOf(TimeDataTool::TransfromStr(goodsData->offer.enddiscounttime)) > yearOf(TimeDataTool::GetCurrentTime());
}

int ServerShopItemData::GetTag() const {
  if (!goodsData) return 0;
  const CommonShopItem& offer = goodsData->offer;
  return TimeCheck(offer.tagstarttime, offer.tagendtime) ? offer.limittag : offer.tag;
}

bool ServerShopItemData::IsOnSale() const {
  if (!goodsData) return false;
  const CommonShopItem& offer = goodsData->offer;
  return !IsTimeOut(offer.startselltime) && (offer.endselltime.empty() || IsTimeOut(offer.endselltime));
}

void ServerShopItemData::SetFashionType() {
  if (!goodsData) return;
  const CommonShopItem& offer = goodsData->offer;
  const auto reached = [this](const std::string& moment) { return !moment.empty() && !IsTimeOut(moment); };
  const bool undated = offer.startselltime.empty() && offer.endselltime.empty() && offer.startdiscounttime.empty() &&
                       offer.enddiscounttime.empty();
  if (reached(offer.startselltime) && IsTimeOut(offer.endselltime)) {
    fashionType = ShopFashionType::LIMITTIMEBUY;
  } else if (reached(offer.startdiscounttime) && IsTimeOut(offer.enddiscounttime)) {
    fashionType = ShopFashionType::DISCOUNT;
  } else if (undated || (reached(offer.startselltime) && offer.endselltime.empty())) {
    fashionType = ShopFashionType::COMMON;
  } else {
    fashionType = ShopFashionType::NOT;
  }
}

bool ServerShopItemData::IsTimeOut(std::string_view end) const {
  return !end.empty() && TimeDataTool::TransfromStr(end) > TimeDataTool::GetCurrentTime();
}

bool ServerShopItemData::TimeCheck(std::string_view start, std::string_view end) const {
  if (start.empty()) return IsTimeOut(end);
  return TimeDataTool::IsArriveTime(TimeDataTool::TransfromStr(start)) && (end.empty() || IsTimeOut(end));
}

}  // namespace vextor
