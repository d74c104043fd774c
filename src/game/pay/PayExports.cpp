#include "game/pay/PayExports.h"

#include "framework/tables/ScriptNames.h"
#include "game/activity/ActivityTables.h"
#include "game/pay/PayTables.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerMonthCard.h"
#include "game/pay/ServerPayData.h"
#include "game/pay/ui/ChargeEntries.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

void ExportOrders(Client& client) {
  using Pay = ServerPayData;
  client.Export<Pay>()
      .Members<&Pay::SendPayOrder, &Pay::OnPayOrderRet, &Pay::ClearOrderInfo, &Pay::OnSdyPayCancel, &Pay::SendPayGet,
               &Pay::OnPayGetRet, &Pay::SendCurrencyExchange, &Pay::OnCurrencyExchangeRet, &Pay::IsFirstExchange,
               &Pay::GetChargeMoneyType, &Pay::SaveChargeMoneyType, &Pay::CurOrderInfo>()
      .Property("IsRecharging", &Pay::IsRecharging)
      .Function("GetPayStr",
                [](Pay& pay, std::optional<OrderInfo> order) { return order ? pay.GetPayStr(*order) : ""; })
      .Function("OnSdyPaySuccess", [](Pay& pay, LuaArgs) { pay.OnSdyPaySuccess(); })
      .Function("OnSdyPayFail",
                [](Pay& pay, std::optional<SDKPayFail> failure) { pay.OnSdyPayFail(failure.value_or(SDKPayFail{})); });
  client.Export<MoneyType>().Values<MoneyType::KRW>();
}

void ExportMonthCards(Client& client) {
  using Cards = ServerMonthCard;
  const auto fill = [](Cards& cards, const GameMessage_GCGetMonthCardInfoRET& reply) { cards.SetInfos(reply.infos); };
  client.Export<Cards>()
      .Members<&Cards::RequireData, &Cards::GetInfos>()
      .Property("infos", &Cards::GetInfos)
      .Function("InitMounthCardDataFromServer", fill)
      .Function("SetInfos", [fill](Cards& cards, const LuaValue& given) {
        const bool wholeReply = !given.Table().GetTable("infos").Get("infos").IsNil();
        if (wholeReply) return fill(cards, FromLua<GameMessage_GCGetMonthCardInfoRET>(given));
        cards.SetInfos(FromLua<MonthCardInfoList>(given));
      });
  client.Export<PayBackWarningWindowArgs>();
  client.Export("MonthCardItem").Function("SetLimitTime", [](const Node& node, bool dayHasPassed) {
    if (auto* card = node.Is<MonthCardItem>()) card->SetLimitTime(dayHasPassed);
  });
}

void ExportTiers(Client& client) {
  using Tiers = ServerAccumulateRecharge;
  client.Export<Tiers>()
      .Members<&Tiers::RequireData, &Tiers::SetInfo, &Tiers::GetInfos, &Tiers::RefreshAccmulate,
               &Tiers::GetReceiveIndex>()
      .Property("accmulateDataList", &Tiers::accmulateDataList)
      .Property("infos", &Tiers::GetInfos)
      .Property("tableDataList", [](const Tiers&) { return Table<ActivityDataSet>().ForeverTotalRechargeList; })
      .Function("RefreshAccmulateDataList", [](Tiers&) {})  // it is always up to date
      .Function(
          "InitAccumulateRechargeDataFromServer",
          [](Tiers& tiers, const GameMessage_GCGetAccumulateRechargeInfoRET& reply) { tiers.SetInfo(reply.infos); });
  client.Export<AccumulateData>()
      .Members<&AccumulateData::SetType, &AccumulateData::serverData, &AccumulateData::accumulateType>()
      .Property("tableData", [](const AccumulateData& tier) { return tier.tableData; })
      .Factory([](const ForeverTotalRechargeTableData& row) -> std::shared_ptr<AccumulateData> {
        for (const AccumulateData& tier : Mirror<ServerAccumulateRecharge>().accmulateDataList()) {
          if (tier.tableData->id == row.id) return std::make_shared<AccumulateData>(tier);
        }
        return nullptr;
      });
  client.Export<AccumulateType>().Values<AccumulateType::Normal>();
}

}  // namespace

void ExportPay(Client& client) {
  ExportRecord<ServerPayData>(client, "payData");
  ExportRecord<ServerMonthCard>(client, "serverMonthCardData");
  ExportRecord<ServerAccumulateRecharge>(client, "serverAccumulateRecharge");
  NameDictionaries(client, "RechargeDataSet", {{"RechargeMainDict", "RechargeList"}});
  NameDictionaries(client, "MonthCardDataSet", {{"MonthCardMainDict", "MonthCardList"}});
  ExportOrders(client);
  ExportMonthCards(client);
  ExportTiers(client);
  ExportOnMirror<SendMonthCardBuy, SendRewardMonthCard, SendRewardAccumulateRecharge, IsHaveRechargeBack,
                 SendGetPaybackInfo, SendGetPayback>(client);
}

}  // namespace vextor
