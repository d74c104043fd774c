#include "game/pay/PayMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PayMessages() {
  return Family<PayPlatform, PayErrorCode, MonthCardType, MonthCardStatus, AccumulateRechargeAwardStatus,
                MonthCardAwardStatus, FundAwardStatus, GiftWebPlatform, GiftRewardResult, GameMessage_CGPayOrder,
                GameMessage_GCPayOrderRet, GameMessage_CGPayGet, GameMessage_GCPayGetRet,
                GameMessage_CGCurrencyExchange, GameMessage_GCCurrencyExchangeRET, MonthCardInfo, MonthCardInfoList,
                GameMessage_CGGetMonthCardInfo, GameMessage_GCGetMonthCardInfoRET, GameMessage_CGBuyMonthCard,
                GameMessage_GCBuyMonthCardRET, GameMessage_CGRewardMonthCard, GameMessage_GCRewardMonthCardRET,
                GameMessage_CGBuyFund, GameMessage_GCBuyFundRET, AccumulateRechargeInfo, AccumulateRechargeInfoList,
                GameMessage_CGGetAccumulateRechargeInfo, GameMessage_GCGetAccumulateRechargeInfoRET,
                GameMessage_CGGetAccumulateRechargeReward, GameMessage_GCGetAccumulateRechargeRewardRET,
                GameMessage_CGGetPaybackInfo, GameMessage_GCGetPaybackInfoRET, GameMessage_CGRewardPayback,
                GameMessage_GCRewardPaybackRET>();
}

}  // namespace vextor
