// The entries of the charge shops. Lists reuse them, so each Init sets all that it shows and does.
#pragma once

#include <optional>

#include "engine/ui/Widget.h"

namespace vextor {

struct AccumulateData;
struct MonthCardTableData;
struct RechargeExchangeTableData;
struct RechargeTableData;

/// A product for real money.
class RechargeShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/RechargeItem";

  void Init(const RechargeTableData& product) const;
};

class ExchangeShopItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/ExchangeItem";

  void Init(const RechargeExchangeTableData& offer, bool first) const;
};

class MonthCardItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/cmptMonthCard";

  void Init(const MonthCardTableData& card);
  /// For a script that sees a day pass: an owned card shows a day less, until its next Init.
  void SetLimitTime(bool dayHasPassed);

 private:
  std::optional<int64_t> daysLeft_;  // nothing unless it is owned
};

/// A tier of the rewards for all that the player has paid.
class AccumulateRechargeItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://ShopWindow/CmptTotalRecharge";

  void Init(const AccumulateData& tier, int64_t paid) const;
};

/// Empties the holder for an empty name.
void ShowEffectOrNone(const Node& holder, std::string_view name);

}  // namespace vextor
