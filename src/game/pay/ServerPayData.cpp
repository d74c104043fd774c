#include "game/pay/ServerPayData.h"

#include <charconv>
#include <cmath>

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/account/AccountEvents.h"
#include "game/pay/PayTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

float PriceOnThisPlatform(const RechargeTableData& product) {
  switch (Sdk().GetPayPlatformId()) {
    case PAY_PLATFORM_VARNEL_MYCARD: return product.twdAndroidprice;
    case PAY_PLATFORM_VARNEL_IOS: return product.rmbIOSprice;
    default: return product.rmbAndroidprice;
  }
}

}  // namespace

ServerPayData::ServerPayData() {
  life_.Keep(Sdk().OnPayOutcome([this](const PayOutcome& outcome) { OnPayOutcome(outcome); }));
  const EventHandler forget = [this] { ForgetUnansweredOrder(); };
  life_.Keep(RegisterEvent(MessageDefine::OnSendFail, forget));
  for (const MessageDefine back : reconnections) life_.Keep(RegisterEvent(back, forget));
}

void ServerPayData::SendPayOrder(int goodsId) {
  // One that is held back leaves the order before it as it is.
  if (Send(GameMessage_CGPayOrder{.goodsid = goodsId, .goodsnum = 1, .platform = Sdk().GetPayPlatformId()}))
    CurOrderInfo = OrderInfo{.goodsId = std::to_string(goodsId), .goodsNum = "1"};
}

/// One that has its number is with the publisher's service, which will answer whatever becomes of the connection.
void ServerPayData::ForgetUnansweredOrder() {
  if (CurOrderInfo && CurOrderInfo->cpOrderId.empty()) ClearOrderInfo();
}

void ServerPayData::OnPayOrderRet(const GameMessage_GCPayOrderRet& reply) {
  LogSystem::Debug("OnPayOrderRet");
  if (reply.result != 0) return ClearOrderInfo();
  if (!CurOrderInfo) return;
  CurOrderInfo->cpOrderId = std::to_string(*reply.game_order);
  CurOrderInfo->extension = *reply.extras_params;
  CurOrderInfo->url = *reply.url;
  CurOrderInfo->ordersign = *reply.sign;
  const std::string payStr = GetPayStr(*CurOrderInfo);
  if (!payStr.empty()) return Sdk().Pay(payStr);
  LogSystem::Error("payStr is empty: {0}", CurOrderInfo->goodsId);
  ClearOrderInfo();
}

std::string ServerPayData::GetPayStr(OrderInfo order) const {
  int id = 0;
  const bool named =
      std::from_chars(order.goodsId.data(), order.goodsId.data() + order.goodsId.size(), id).ec == std::errc();
  const RechargeTableData* product = named ? Table<RechargeDataSet>().GetRechargeData(id) : nullptr;
  if (!product) return "";
  order.identifier = product->iosid;
  order.goodsPrice = std::to_string(std::llround(PriceOnThisPlatform(*product) * 100.0));
  order.goodsName = LocalizedDataTool::GetString(product->title);
  order.goodsDes = LocalizedDataTool::GetString(product->content);
  order.goodsMoney = std::to_string(product->currencynum);
  order.accessKey = Sdk().loginInfo.credentials.token;
  return ToJson(order);
}

void ServerPayData::OnPayOutcome(const PayOutcome& outcome) {
  if (const auto* failure = std::get_if<SDKPayFail>(&outcome)) return OnSdyPayFail(*failure);
  if (std::holds_alternative<SDKPayCancel>(outcome)) return OnSdyPayCancel();
  OnSdyPaySuccess();
}

/// Where orders may overlap, the service may speak of the one before that which the server is still to answer.
void ServerPayData::ForgetPaidOrder() {
  if (CurOrderInfo && !CurOrderInfo->cpOrderId.empty()) ClearOrderInfo();
}

void ServerPayData::OnSdyPayFail(const SDKPayFail& failure) {
  ForgetPaidOrder();
  if (failure.told) return;
  const bool explained = !failure.errorMsg.empty() || !failure.errorCode.empty();
  Windows().ShowPopWarningByIndex(explained ? failure.errorMsg + "_" + failure.errorCode : "RECHARGE_FAIL");
}

void ServerPayData::OnSdyPayCancel() {
  Windows().ShowPopWarningByIndex("RECHARGE_CANCEL");
  ForgetPaidOrder();
}

void ServerPayData::SendPayGet(int64_t order) const { Send(GameMessage_CGPayGet{.game_order = order}); }

void ServerPayData::OnPayGetRet(const GameMessage_GCPayGetRet& reply) const {
  const RechargeTableData* product = Table<RechargeDataSet>().GetRechargeData(reply.goodsid);
  if (reply.result != 0 || !product) return;
  ShowRewardWarning(
      rewardsdata{.normal = rewardsInfo{.items = {{.id = product->currencytype, .nums = product->currencynum}}}});
}

void ServerPayData::SendCurrencyExchange(int id) const { Send(GameMessage_CGCurrencyExchange{.tierid = id}); }

void ServerPayData::OnCurrencyExchangeRet(const GameMessage_GCCurrencyExchangeRET& reply) const {
  ShowRewardWarning(*reply.rewards);
  if (reply.tierid.Has()) Mirror<ServerPlayerData>().AddFirstExchange(reply.tierid);
  PostEvent(MessageDefine::OnCurrencyExchange);
}

bool ServerPayData::IsFirstExchange(int id) const {
  return std::ranges::count(Mirror<ServerPlayerData>().playerData.currency_exchange, id) == 0;
}

MoneyType ServerPayData::GetChargeMoneyType() const {
  return MoneyType{GameEngine::Instance().clientData.changeMoneyType};
}

void ServerPayData::SaveChargeMoneyType(MoneyType type) const {
  GameEngine::Instance().clientData.UpdateChangeMoneyType(static_cast<int>(type));
}

}  // namespace vextor
