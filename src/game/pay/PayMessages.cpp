#include "game/pay/PayMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PayMessages() {
  return Family<GiftRewardResult, GiftWebPlatform, PayErrorCode, PayPlatform, AccumulateRechargeAwardStatus,
                FundAwardStatus, MonthCardAwardStatus, MonthCardStatus, MonthCardType, GameMessage_CGPayOrder,
                GameMessage_GCPayOrderRet, GameMessage_CGPayGet, GameMessage_GCPayGetRet, GameMessage_CGGiftShopInfo,
                GiftPackData, GameMessage_GCGiftShopInfoRET, GameMessage_CGRMBGiftGet, GameMessage_GCRMBGiftGetRet,
                GameMessage_CGGiftPackShopBuy, GameMessage_GCGiftPackShopBuyRet, GameMessage_CGGetMonthCardInfo,
                MonthCardInfo, MonthCardInfoList, GameMessage_GCGetMonthCardInfoRET, GameMessage_CGRewardMonthCard,
                GameMessage_GCRewardMonthCardRET, GameMessage_CGBuyFund, GameMessage_GCBuyFundRET,
                GameMessage_CGGetAccumulateRechargeInfo, AccumulateRechargeInfo, AccumulateRechargeInfoList,
                GameMessage_GCGetAccumulateRechargeInfoRET, GameMessage_CGGetAccumulateRechargeReward,
                GameMessage_GCGetAccumulateRechargeRewardRET, GameMessage_CGBuyMonthCard, GameMessage_GCBuyMonthCardRET,
                GameMessage_CGGetPaybackInfo, GameMessage_GCGetPaybackInfoRET, GameMessage_CGRewardPayback,
                GameMessage_GCRewardPaybackRET>();
}

}  // namespace vextor
