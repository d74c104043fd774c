// Shops, their goods and their prices, and gift packs.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// A shop, or a tab of one.
struct ShopData {
  int id = 0;
  TextId shopname = 0;
  int shoptag = 0;
  std::string icon;
  int order = 0;
  int playerlvlimit = 0;
  int battlelvlimit = 0;
  std::string shopbackgroundpic;
  std::string goodsbackgroundpic;
  int shoptype = 0;
  int shopclienttype = 0;
  std::vector<int> showcurrency;
  int refreshcd = 0;
  int refreshmaterial = 0;
  int refreshmaterialnum = 0;
};

struct GoodsRawData {
  int id = 0;
  TextId goodsname = 0;
  TextId goodsdes = 0;
  int goodstype = 0;
  int icontype = 0;
  int materialid = 0;  ///< the item delivered
  int mailid = 0;
  int durationtime = 0;
};

/// An offer of a shop with a fixed range.
struct CommonShopItem {
  int id = 0;
  int shopid = 0;
  int sort = 0;
  int idgoods = 0;  ///< its GoodsRawData
  int upordown = 0;
  int moneyid = 0;
  int price = 0;
  int discount = 0;
  int moneyid2 = 0, price2 = 0, discount2 = 0;  ///< a second currency that is accepted
  int quantityselection = 0;
  int limitbuytype = 0;
  int limitbuynum = 0;
  std::vector<int> weeksellparam;
  std::string startselltime;
  std::string endselltime;
  std::string startdiscounttime;
  std::string enddiscounttime;
  int tag = 0;
  std::string tagstarttime;
  std::string tagendtime;
  int limittag = 0;
};

/// An offer of a shop whose range is drawn.
struct RandomShopItem {
  int id = 0;
  int randompool = 0;
  int item1 = 0, ratio1 = 0;  ///< its GoodsRawData
  int moneyid = 0;
  int price = 0;
  int discount = 0;
  int moneyid2 = 0, price2 = 0, discount2 = 0;
  int quantityselection = 0;
  int limitbuytype = 0;
  int limitbuynum = 0;
  std::vector<int> weeksellparam;
  std::string startselltime;
  std::string endselltime;
  std::string startdiscounttime;
  std::string enddiscounttime;
  int tag = 0;
};

/// An offer of either kind: the goods, and the terms on which they are sold.
struct GoodsData {
  explicit GoodsData(const CommonShopItem& item);
  explicit GoodsData(const RandomShopItem& item);

  const GoodsRawData* rawData;  ///< null when the offer names goods that have no row
  CommonShopItem offer;         ///< of a random offer: the columns that it has
  bool isRandom;
};

/// The price of drawing a shop's range anew after `min` or more earlier times.
struct RandomShopRefreshData {
  int id = 0;
  int min = 0;
  int max = 0;
  int currency = 0;
  int price = 0;
};

struct ShopSecretData {
  int id = 0;
  std::vector<int> heroid;
  int normalrate = 0;
  int normalcurrency = 0;
  int normalprice = 0;
  int rarerate = 0;
  int rarecurrency = 0;
  int rareprice = 0;
  int itemid1 = 0, itemnum1 = 0;
  int itemid2 = 0, itemnum2 = 0;
  int itemid3 = 0, itemnum3 = 0;
  int itemid4 = 0, itemnum4 = 0;
  int itemid5 = 0, itemnum5 = 0;
  int itemid6 = 0, itemnum6 = 0;
  int rareitemid1 = 0, rareitemnum1 = 0;
  int rareitemid2 = 0, rareitemnum2 = 0;
};

struct ShopDataSet {
  static constexpr TableName table{"ShopData", "shopDataSet"};

  const GoodsRawData* GetGoods(int id) const { return goodsList.Find(id); }
  const ShopData* GetShop(int id) const { return shopList.Find(id); }
  const CommonShopItem* GetCommonShopItem(int id) const { return commonShopItemList.Find(id); }
  const RandomShopItem* GetRandomShopItem(int id) const { return randomShopItemList.Find(id); }

  /// The last row whose `min` has been reached, else the first; null when there are none.
  const RandomShopRefreshData* GetRandomShopRefresh(int refreshCount) const;

  KeyedRows<GoodsRawData> goodsList;
  KeyedRows<ShopData> shopList;
  KeyedRows<CommonShopItem> commonShopItemList;
  KeyedRows<RandomShopItem> randomShopItemList;
  std::vector<RandomShopRefreshData> randomShopRefreshList;
  std::vector<ShopSecretData> shopSecretList;
};

struct GiftPackTableData {
  int id = 0;
  int contentid = 0;
  int content = 0;
  int currencytype = 0;
  int currencyprice = 0;
  int limitbuytype = 0;
  int whetherGiftPack = 0;
  int finishhide = 0;
  int quality = 0;
  std::string icon;
  std::string topeffect;
  std::string effect;
  std::string itemicon;
  int tag = 0;
  int priority = 0;
  int onsell = 0;
  std::string displaytime;
  std::string onselltime;
  std::string offselltime;
  int itemid1 = 0, itemnum1 = 0;
  int itemid2 = 0, itemnum2 = 0;
  int itemid3 = 0, itemnum3 = 0;
  int itemid4 = 0, itemnum4 = 0;
  int itemid5 = 0, itemnum5 = 0;
  int itemid6 = 0, itemnum6 = 0;
  std::vector<int> selldate;
  int limitedays = 0;
  int mailid = 0;
  int mailtimes = 0;
  int checkBag = 0;
  int hours = 0;
};

struct GiftPackDataSet {
  static constexpr TableName table{"GiftPackData", "giftPackDataSet"};

  const GiftPackTableData* GetGiftPackData(int id) const { return GiftPackList.Find(id); }

  KeyedRows<GiftPackTableData> GiftPackList;
};

}  // namespace vextor
