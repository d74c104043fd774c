// Real money and what it earns: recharges, exchanges, month cards, the growth fund and paybacks.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/pay/PayEnums.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Opens an order, before the store is asked to take the payment.
struct GameMessage_CGPayOrder {
  static constexpr GameMessageDefine messageId{1105};
  static constexpr bool spends = true;
  Optional<1, int32_t> goodsid;   // a RechargeTableData row
  Optional<2, int32_t> goodsnum;  // always 1
  Optional<3, int32_t> platform;  // PayPlatform
  Undeclared undeclared;
};

/// The order, with the values that the store needs.
struct GameMessage_GCPayOrderRet {
  static constexpr GameMessageDefine messageId{1106};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;  // its number
  Optional<3, std::string> url;
  Optional<4, std::string> extras_params;
  Optional<5, std::string> sign;
  Undeclared undeclared;
};

/// Would ask for an order's delivery, which comes unasked.
struct GameMessage_CGPayGet {
  static constexpr GameMessageDefine messageId{1107};
  Optional<1, int64_t> game_order;
  Undeclared undeclared;
};

/// A paid product is delivered.
struct GameMessage_GCPayGetRet {
  static constexpr GameMessageDefine messageId{1108};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;
  Optional<3, int32_t> goodsid;  // a RechargeTableData row
  Optional<4, int32_t> goodsnum;
  Optional<5, int32_t> status;
  Optional<10, int32_t> buycount;
  Optional<11, double> amount;
  Optional<12, int32_t> payment;
  Undeclared undeclared;
};

/// Exchanges one currency for another.
struct GameMessage_CGCurrencyExchange {
  static constexpr GameMessageDefine messageId{1839};
  static constexpr bool spends = true;
  Optional<1, int32_t> tierid;  // a RechargeExchangeTableData row
  Undeclared undeclared;
};

/// The exchange is made, and its first-time bonus used up.
struct GameMessage_GCCurrencyExchangeRET {
  static constexpr GameMessageDefine messageId{1840};
  Optional<1, int32_t> result;
  Optional<2, int32_t> tierid;
  Optional<3, int32_t> first;
  Optional<4, rewardsdata> rewards;  // only to be shown
  Undeclared undeclared;
};

// Month cards and the growth fund

/// Where the player stands with a month card.
struct MonthCardInfo {
  Optional<2, int32_t> monthcardid;  // the MonthCardTableData row held; 0 for none
  Optional<3, int32_t> status;       // MonthCardStatus
  Optional<4, int64_t> endtime;
  Optional<5, bool> reward;   // today's has been claimed
  Optional<6, int32_t> type;  // MonthCardType
  Undeclared undeclared;
};

/// The month cards, one for each type.
struct MonthCardInfoList {
  Repeated<1, MonthCardInfo> infos;
  Undeclared undeclared;
};

/// Asks for the month cards.
struct GameMessage_CGGetMonthCardInfo {
  static constexpr GameMessageDefine messageId{1835};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The month cards.
struct GameMessage_GCGetMonthCardInfoRET {
  static constexpr GameMessageDefine messageId{1836};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Undeclared undeclared;
};

/// Buys a month card.
struct GameMessage_CGBuyMonthCard {
  static constexpr GameMessageDefine messageId{1861};
  static constexpr bool spends = true;
  Optional<1, int32_t> cardid;  // a MonthCardTableData row
  Undeclared undeclared;
};

/// What the card gives at once.
struct GameMessage_GCBuyMonthCardRET {
  static constexpr GameMessageDefine messageId{1862};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Claims a card's daily reward.
struct GameMessage_CGRewardMonthCard {
  static constexpr GameMessageDefine messageId{1837};
  Optional<1, int32_t> type;  // MonthCardType
  Undeclared undeclared;
};

/// The daily reward, and the cards afterwards.
struct GameMessage_GCRewardMonthCardRET {
  static constexpr GameMessageDefine messageId{1838};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Optional<4, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Buys the growth fund.
struct GameMessage_CGBuyFund {
  static constexpr GameMessageDefine messageId{1853};
  static constexpr bool spends = true;
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// What the fund gives at once.
struct GameMessage_GCBuyFundRET {
  static constexpr GameMessageDefine messageId{1854};
  Optional<1, int32_t> result;
  Optional<2, int32_t> buy;  // 1: it is bought, and the rewards count
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

// Rewards for having paid

/// A tier of accumulated recharge.
struct AccumulateRechargeInfo {
  Optional<2, int32_t> rechargeid;  // its table row, which is also its threshold
  Optional<3, int32_t> status;      // AccumulateRechargeAwardStatus
  Undeclared undeclared;
};

/// The tiers that the server lists for the player.
struct AccumulateRechargeInfoList {
  Repeated<1, AccumulateRechargeInfo> infos;
  Undeclared undeclared;
};

/// Asks for the tiers.
struct GameMessage_CGGetAccumulateRechargeInfo {
  static constexpr GameMessageDefine messageId{1857};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The tiers.
struct GameMessage_GCGetAccumulateRechargeInfoRET {
  static constexpr GameMessageDefine messageId{1858};
  Optional<1, int32_t> result;
  Optional<3, AccumulateRechargeInfoList> infos;
  Undeclared undeclared;
};

/// Claims a tier.
struct GameMessage_CGGetAccumulateRechargeReward {
  static constexpr GameMessageDefine messageId{1859};
  Optional<1, int32_t> rechargeid;
  Undeclared undeclared;
};

/// The tier's reward, and all tiers afterwards.
struct GameMessage_GCGetAccumulateRechargeRewardRET {
  static constexpr GameMessageDefine messageId{1860};
  Optional<1, int32_t> result;
  Optional<2, AccumulateRechargeInfoList> infos;
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> rechargeid;
  Undeclared undeclared;
};

/// Asks what earlier recharges will pay back.
struct GameMessage_CGGetPaybackInfo {
  static constexpr GameMessageDefine messageId{1901};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The payback, before it is claimed.
struct GameMessage_GCGetPaybackInfoRET {
  static constexpr GameMessageDefine messageId{1902};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> monthcardid;  // 1 a normal card, 2 a senior one
  Optional<3, int32_t> payback;      // amount of the item "rechargereturn_lingshi_id"
  Repeated<4, int32_t> rewardid;     // item ids, one of each
  Undeclared undeclared;
};

/// Claims the payback.
struct GameMessage_CGRewardPayback {
  static constexpr GameMessageDefine messageId{1903};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// What was paid back.
struct GameMessage_GCRewardPaybackRET {
  static constexpr GameMessageDefine messageId{1904};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Optional<3, rewardsdata> rewards;
  Repeated<4, int32_t> monthcardid;  // 1 a normal card, 2 a senior one
  Undeclared undeclared;
};

MessageFamily PayMessages();

}  // namespace vextor
