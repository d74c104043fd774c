// What is sold for money: products, exchange offers, gift packs and month cards.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// A product, with its price in each currency and store.
struct RechargeTableData {
  int id = 0;
  int title = 0;
  std::string productid;  ///< the store's
  int platform = 0;
  std::string icon;
  std::string effect;
  int content = 0;
  int isrecommand = 0;
  float rmbIOSprice = 0;
  float rmbAndroidprice = 0;
  float twdIOSprice = 0;
  float twdAndroidprice = 0;
  float hkdIOSprice = 0;
  float hkdAndroidprice = 0;
  float usdIOSprice = 0;
  float usdAndroidprice = 0;
  float krwIOSprice = 0;
  float krwAndroidprice = 0;
  int display = 0;  ///< 1: listed on the recharge page
  std::string iosid;
  int currencytype = 0;  ///< what it grants
  int currencynum = 0;
};

/// One currency for another.
struct RechargeExchangeTableData {
  int id = 0;
  std::string icon;
  std::string effect;
  int name = 0;
  int isfirstbuy = 0;
  int isrecommand = 0;
  int recommanddes = 0;
  int givecurrencytype = 0;
  int givecurrencynum = 0;
  int firstbuynum = 0;
  int giftnum = 0;
  int costcurrencytype = 0;
  int costcurrencynum = 0;
};

struct RechargeDataSet {
  static constexpr TableName table{"RechargeData", "rechargeDataSet"};

  const RechargeTableData* GetRechargeData(int id) const { return RechargeList.Find(id); }
  const RechargeExchangeTableData* GetRechargeExchangeData(int id) const { return RechargeExchangeList.Find(id); }
  std::vector<const RechargeTableData*> GetDisPlayRechargeList() const {
    return RowsWhere(RechargeList, [](const auto& row) { return row.display == 1; });
  }

  KeyedRows<RechargeTableData> RechargeList;
  KeyedRows<RechargeExchangeTableData> RechargeExchangeList;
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

struct MonthCardTableData {
  int id = 0;
  int title = 0;
  int content = 0;
  std::string effect;
  int isseniormonthcard = 0;
  int monthcarddailyitemid = 0;
  int seniormonthcarddailyitemid = 0;
  int currencyid = 0;
  int price = 0;
  int currencytype = 0;
  int currencynum = 0;
};

struct MonthCardDataSet {
  static constexpr TableName table{"MonthCardData", "monthCardDataSet"};

  const MonthCardTableData* GetMonthCardData(int id) const { return MonthCardList.Find(id); }

  KeyedRows<MonthCardTableData> MonthCardList;
};

}  // namespace vextor
