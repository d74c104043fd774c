#include "game/pay/ui/ChargeShelves.h"

#include "framework/windows/UIManager.h"
#include "game/pay/PayTables.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerMonthCard.h"
#include "game/pay/ServerPayData.h"
#include "game/pay/ui/ChargeEntries.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

void RenderExchangeList(int index, Node entry) {
  if (const auto* offer = RowAt(Table<RechargeDataSet>().RechargeExchangeList, index))
    entry.As<ExchangeShopItem>().Init(*offer, Mirror<ServerPayData>().IsFirstExchange(offer->id));
}

void RenderMonthCardList(int index, Node entry) {
  if (const auto* card = RowAt(Table<MonthCardDataSet>().MonthCardList, index)) entry.As<MonthCardItem>().Init(*card);
}

void RenderAccumulateRechargeList(int index, Node entry) {
  const auto tiers = Mirror<ServerAccumulateRecharge>().accmulateDataList();
  if (const auto* tier = RowAt(tiers, index))
    entry.As<AccumulateRechargeItem>().Init(*tier, Mirror<ServerPlayerData>().playerData.payment);
}

}  // namespace

void ChargeShelves::ShowCharge(int shopTag) {
  list_ = {};
  if (shopTag == RechargeId) {
    const auto products = Table<RechargeDataSet>().GetDisPlayRechargeList();
    ShowList("recharge", "rechargeList", products.size(),
             [products](int index, Node entry) { entry.As<RechargeShopItem>().Init(*products[index]); });
  } else if (shopTag == ExchangeId) {
    ShowList("exchange", "exchangeList", Table<RechargeDataSet>().RechargeExchangeList.size(), RenderExchangeList);
  } else if (shopTag == MonthCardId) {
    ShowList("monthCard", "monthCard", Table<MonthCardDataSet>().MonthCardList.size(), RenderMonthCardList);
    Mirror<ServerMonthCard>().RequireData();
    ui.Play("open");
  } else if (shopTag == WelfareId) {
    const ServerAccumulateRecharge& tiers = Mirror<ServerAccumulateRecharge>();
    ShowList("foreverTotalRecharge", "ForeverTotalRecharge", tiers.accmulateDataList().size(),
             RenderAccumulateRechargeList, tiers.GetReceiveIndex());
  }
  if (shopTag == MonthCardId) return;  // the cards come in together
  for (const Node& entry : list_.Children()) entry.Play("open");
}

void ChargeShelves::ShowList(std::string_view page, std::string_view list, size_t count, Node::DrawRow draw,
                             int first) {
  list_ = ui.Page("tpye", page)[list].VirtualRows(count, std::move(draw)).ScrollTo(first);
}

void CurrencyChoice::OnInit() {
  ui["Des"].Text(LocalizedDataTool::GetString("RECHARGE_CHOOSE_CONTENT"));
  ui["Des2"].Text(LocalizedDataTool::GetString("RECHARGE_CHOOSE_CONTENT2"));
  const auto offer = [this](const char* button, const char* key, MoneyType currency) {
    ui[button].Text(LocalizedDataTool::GetString(key)).Click([this, currency] {
      Windows().ShowWarningByIndex("RECHARGE_CONFIRM", Life().Guard([this, currency] {
        Mirror<ServerPayData>().SaveChargeMoneyType(currency);
        if (chosen) chosen();
      }));
    });
  };
  offer("moneyType1", "RECHARGE_HKD", MoneyType::HKD);
  offer("moneyType2", "RECHARGE_TWD", MoneyType::TWD);
}

}  // namespace vextor
