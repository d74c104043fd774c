// What the charge shops reckon: prices in the player's currency, the yield of an exchange, the state of a month card.
#pragma once

#include <string>

#include "game/pay/ServerPayData.h"

namespace vextor {

struct MonthCardTableData;
struct RechargeExchangeTableData;
struct RechargeTableData;

/// The currency in which that store names its prices. `stored` is the player's choice, where they have one.
MoneyType ChargeCurrency(PayPlatform platform, MoneyType stored);
MoneyType ChargeCurrency();

/// The store of this build offers a choice, and the player has made none.
bool MustChooseCurrency();

/// With its sign: "HK$48". Empty for no currency.
std::string PriceOfProduct(const RechargeTableData& product, MoneyType currency, PayPlatform platform);

/// Orders it, unless an earlier order is still open.
void OrderProduct(int productId);

/// Whether the offer gives more the first time, and this is it.
bool HasFirstBonus(const RechargeExchangeTableData& offer, bool first);
/// With the bonus.
int64_t YieldOfExchange(const RechargeExchangeTableData& offer, bool first);

struct MonthCardState {
  /// By the mirror. A card of which the server has said nothing is not owned.
  static MonthCardState Of(const MonthCardTableData& card);

  MonthCardType type = MCT_NORMAL;
  int dailyBox = 0;
  bool everBought = false, owned = false, claimedToday = false;
  int64_t daysLeft = 0;  ///< today counts until it is claimed
};

}  // namespace vextor
