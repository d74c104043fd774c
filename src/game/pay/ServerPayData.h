// Purchases for real money, one at a time unless a setting lets them overlap: the server opens an order, the
// publisher's service takes the payment, and the server delivers when it has heard of that.
#pragma once

#include <optional>

#include "engine/time/Lifetime.h"
#include "game/pay/PayMessages.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

/// What the publisher's service is given, as JSON under these names. It holds the account's token: never log it.
struct OrderInfo {
  std::string goodsId;
  std::string identifier;
  std::string cpOrderId;   ///< the server's number; empty until it has answered
  std::string goodsPrice;  ///< in hundredths
  std::string goodsName;
  std::string goodsNum;
  std::string goodsMoney;  ///< how much of the game's currency it buys
  std::string goodsDes;
  std::string extension;
  std::string accessKey;
  std::string url;
  std::string ordersign;
};

/// The currency in which the recharge page names its prices.
enum class MoneyType { None, RMB, HKD, TWD, USD, KRW };

class ServerPayData {
 public:
  ServerPayData();

  bool IsRecharging() const { return CurOrderInfo.has_value(); }
  void SendPayOrder(int goodsId);
  void OnPayOrderRet(const GameMessage_GCPayOrderRet& reply);  ///< of any result
  void ClearOrderInfo() { CurOrderInfo.reset(); }

  /// The order with what its product's row says; empty when there is no such product.
  std::string GetPayStr(OrderInfo order) const;

  // The service's answers. Each ends the order.
  void OnSdyPaySuccess() { ForgetPaidOrder(); }
  void OnSdyPayFail(const SDKPayFail& failure);
  void OnSdyPayCancel();

  // The delivery is only shown here: the currency itself comes by a push.
  void SendPayGet(int64_t order) const;
  void OnPayGetRet(const GameMessage_GCPayGetRet& reply) const;

  // One currency for another; likewise only shown.
  void SendCurrencyExchange(int id) const;
  void OnCurrencyExchangeRet(const GameMessage_GCCurrencyExchangeRET& reply) const;
  bool IsFirstExchange(int id) const;

  MoneyType GetChargeMoneyType() const;
  void SaveChargeMoneyType(MoneyType type) const;

  std::optional<OrderInfo> CurOrderInfo;

 private:
  void OnPayOutcome(const PayOutcome& outcome);
  void ForgetUnansweredOrder();
  void ForgetPaidOrder();

  Lifetime life_;
};

}  // namespace vextor
