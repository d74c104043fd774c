// What is sold for money: products, exchange offers and month cards.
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
