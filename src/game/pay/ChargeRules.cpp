#include "game/pay/ChargeRules.h"

#include "engine/Text.h"
#include "framework/GameEngine.h"
#include "framework/time/TimeDataTool.h"
#include "game/common/Refusal.h"
#include "game/pay/PayTables.h"
#include "game/pay/ServerMonthCard.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

struct StoreCurrency {
  PayPlatform platform;
  MoneyType usual;
  bool heedsChoice = false, asks = false;
};

StoreCurrency CurrencyOfStore(PayPlatform platform) {
  constexpr StoreCurrency stores[] = {
      {.platform = PAY_PLATFORM_VARNEL_ANDROID, .usual = MoneyType::TWD, .heedsChoice = true, .asks = true},
      {.platform = PAY_PLATFORM_VARNEL_IOS, .usual = MoneyType::TWD, .heedsChoice = true, .asks = true},
      {.platform = PAY_PLATFORM_KR_ANDROID, .usual = MoneyType::KRW, .heedsChoice = true},
      {.platform = PAY_PLATFORM_KR_IOS, .usual = MoneyType::KRW, .heedsChoice = true},
      {.platform = PAY_PLATFORM_VARNEL_MYCARD, .usual = MoneyType::TWD},
  };
  const auto store = std::ranges::find(stores, platform, &StoreCurrency::platform);
  return store == std::end(stores) ? StoreCurrency{platform, MoneyType::RMB} : *store;
}

bool IsChoice(MoneyType stored) { return stored >= MoneyType::HKD && stored <= MoneyType::KRW; }

}  // namespace

MoneyType ChargeCurrency(PayPlatform platform, MoneyType stored) {
  const StoreCurrency store = CurrencyOfStore(platform);
  return store.heedsChoice && IsChoice(stored) ? stored : store.usual;
}

MoneyType ChargeCurrency() {
  return ChargeCurrency(Sdk().GetPayPlatformId(), Mirror<ServerPayData>().GetChargeMoneyType());
}

bool MustChooseCurrency() {
  return CurrencyOfStore(Sdk().GetPayPlatformId()).asks && !IsChoice(Mirror<ServerPayData>().GetChargeMoneyType());
}

std::string PriceOfProduct(const RechargeTableData& product, MoneyType currency, PayPlatform platform) {
  using Row = RechargeTableData;
  struct Columns {
    MoneyType currency;
    std::string_view sign;
    PayPlatform iosStore;
    float Row::*ios, Row::*android;
  };
  constexpr Columns table[] = {
      {MoneyType::RMB, "￥", PAY_PLATFORM_VARNEL_IOS, &Row::rmbIOSprice, &Row::rmbAndroidprice},
      {MoneyType::HKD, "HK$", PAY_PLATFORM_VARNEL_IOS, &Row::hkdIOSprice, &Row::hkdAndroidprice},
      {MoneyType::TWD, "NT$", PAY_PLATFORM_VARNEL_IOS, &Row::twdIOSprice, &Row::twdAndroidprice},
      {MoneyType::USD, "$ ", PAY_PLATFORM_VARNEL_IOS, &Row::usdIOSprice, &Row::usdAndroidprice},
      {MoneyType::KRW, "₩", PAY_PLATFORM_KR_IOS, &Row::krwIOSprice, &Row::krwAndroidprice},
  };
  const auto columns = std::ranges::find(table, currency, &Columns::currency);
  if (columns == std::end(table)) return "";
  return Format("{0}{1}", columns->sign, product.*(platform == columns->iosStore ? columns->ios : columns->android));
}

void OrderProduct(int productId) {
  const bool waits = Mirror<ServerPayData>().IsRecharging() && !GameEngine::Instance().isClosePayHoldUp;
  if (!Refused(waits ? "ORDER_IS_NOT_COMPLETE" : "")) Mirror<ServerPayData>().SendPayOrder(productId);
}

bool HasFirstBonus(const RechargeExchangeTableData& offer, bool first) { return first && offer.isfirstbuy == 1; }

int64_t YieldOfExchange(const RechargeExchangeTableData& offer, bool first) {
  const int bonus = HasFirstBonus(offer, first) ? offer.firstbuynum : std::max(offer.giftnum, 0);
  return int64_t{offer.givecurrencynum} + bonus;
}

MonthCardState MonthCardState::Of(const MonthCardTableData& card) {
  const bool senior = card.isseniormonthcard == 1;
  MonthCardState state{.type = senior ? MCT_SENIOR : MCT_NORMAL,
                       .dailyBox = senior ? card.seniormonthcarddailyitemid : card.monthcarddailyitemid};
  const auto& cards = Mirror<ServerMonthCard>().GetInfos();
  if (!cards) return state;
  const auto info =
      std::ranges::find_if(cards->infos, [&](const MonthCardInfo& held) { return held.type == state.type; });
  if (info == cards->infos.end()) return state;

  state.everBought = info->monthcardid != 0;
  state.owned = info->status != MCS_CAN;
  state.claimedToday = info->reward;
  state.daysLeft =
      ParseNumber<int64_t>(TimeDataTool::GetRemainTimeDay(*info->endtime)).value_or(-1) + (info->reward ? 0 : 1);
  return state;
}

}  // namespace vextor
