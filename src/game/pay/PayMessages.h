// The messages of pay.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/RewardRecords.h"
#include "game/pay/PayEnums.h"

namespace vextor {

struct GameMessage_CGPayOrder {
  static constexpr GameMessageDefine messageId{1105};
  Optional<1, int32_t> goodsid;
  Optional<2, int32_t> goodsnum;
  Optional<3, int32_t> platform;
  Undeclared undeclared;
};

struct GameMessage_GCPayOrderRet {
  static constexpr GameMessageDefine messageId{1106};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;
  Optional<3, std::string> url;
  Optional<4, std::string> extras_params;
  Optional<5, std::string> sign;
  Undeclared undeclared;
};

struct GameMessage_CGPayGet {
  static constexpr GameMessageDefine messageId{1107};
  Optional<1, int64_t> game_order;
  Undeclared undeclared;
};

struct GameMessage_GCPayGetRet {
  static constexpr GameMessageDefine messageId{1108};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;
  Optional<3, int32_t> goodsid;
  Optional<4, int32_t> goodsnum;
  Optional<5, int32_t> status;
  Optional<10, int32_t> buycount;
  Optional<11, double> amount;
  Optional<12, int32_t> payment;
  Undeclared undeclared;
};

struct GameMessage_CGGiftShopInfo {
  static constexpr GameMessageDefine messageId{1405};
  Undeclared undeclared;
};

struct GiftPackData {
  Optional<1, int32_t> id;
  Optional<2, int32_t> GiftPackID;
  Optional<3, std::string> OnSellTime;
  Optional<4, std::string> OffSellTime;
  Optional<5, int32_t> Priority;
  Optional<6, int32_t> limitBuyType;
  Optional<7, int32_t> limitBuyNum;
  Optional<8, int32_t> Price;
  Optional<9, int32_t> CurrencyType;
  Optional<10, int32_t> content;
  Optional<11, int32_t> FinishHide;
  Optional<12, int32_t> OnSell;
  Optional<13, int32_t> buyNum;
  Optional<14, std::string> displayTime;
  Repeated<15, int32_t> weekday;
  Optional<16, int32_t> remaindays;
  Undeclared undeclared;
};

struct GameMessage_GCGiftShopInfoRET {
  static constexpr GameMessageDefine messageId{1406};
  Optional<1, int32_t> result;
  Repeated<2, GiftPackData> giftInfo;
  Undeclared undeclared;
};

struct GameMessage_CGRMBGiftGet {
  static constexpr GameMessageDefine messageId{1407};
  Optional<1, int64_t> game_order;
  Undeclared undeclared;
};

struct GameMessage_GCRMBGiftGetRet {
  static constexpr GameMessageDefine messageId{1408};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> status;
  Optional<9, int32_t> buycount;
  Optional<10, double> amount;
  Optional<11, int32_t> giftid;
  Optional<12, int32_t> buyNum;
  Undeclared undeclared;
};

struct GameMessage_CGGiftPackShopBuy {
  static constexpr GameMessageDefine messageId{1409};
  Optional<1, int32_t> goodsid;
  Optional<2, int32_t> goodsnum;
  Undeclared undeclared;
};

struct GameMessage_GCGiftPackShopBuyRet {
  static constexpr GameMessageDefine messageId{1410};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGetMonthCardInfo {
  static constexpr GameMessageDefine messageId{1835};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct MonthCardInfo {
  Optional<2, int32_t> monthcardid;
  Optional<3, int32_t> status;
  Optional<4, int64_t> endtime;
  Optional<5, bool> reward;
  Optional<6, int32_t> type;
  Undeclared undeclared;
};

struct MonthCardInfoList {
  Repeated<1, MonthCardInfo> infos;
  Undeclared undeclared;
};

struct GameMessage_GCGetMonthCardInfoRET {
  static constexpr GameMessageDefine messageId{1836};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Undeclared undeclared;
};

struct GameMessage_CGRewardMonthCard {
  static constexpr GameMessageDefine messageId{1837};
  Optional<1, int32_t> type;
  Undeclared undeclared;
};

struct GameMessage_GCRewardMonthCardRET {
  static constexpr GameMessageDefine messageId{1838};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Optional<4, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGBuyFund {
  static constexpr GameMessageDefine messageId{1853};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCBuyFundRET {
  static constexpr GameMessageDefine messageId{1854};
  Optional<1, int32_t> result;
  Optional<2, int32_t> buy;
  Optional<3, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGetAccumulateRechargeInfo {
  static constexpr GameMessageDefine messageId{1857};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct AccumulateRechargeInfo {
  Optional<2, int32_t> rechargeid;
  Optional<3, int32_t> status;
  Undeclared undeclared;
};

struct AccumulateRechargeInfoList {
  Repeated<1, AccumulateRechargeInfo> infos;
  Undeclared undeclared;
};

struct GameMessage_GCGetAccumulateRechargeInfoRET {
  static constexpr GameMessageDefine messageId{1858};
  Optional<1, int32_t> result;
  Optional<3, AccumulateRechargeInfoList> infos;
  Undeclared undeclared;
};

struct GameMessage_CGGetAccumulateRechargeReward {
  static constexpr GameMessageDefine messageId{1859};
  Optional<1, int32_t> rechargeid;
  Undeclared undeclared;
};

struct GameMessage_GCGetAccumulateRechargeRewardRET {
  static constexpr GameMessageDefine messageId{1860};
  Optional<1, int32_t> result;
  Optional<2, AccumulateRechargeInfoList> infos;
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> rechargeid;
  Undeclared undeclared;
};

struct GameMessage_CGBuyMonthCard {
  static constexpr GameMessageDefine messageId{1861};
  Optional<1, int32_t> cardid;
  Undeclared undeclared;
};

struct GameMessage_GCBuyMonthCardRET {
  static constexpr GameMessageDefine messageId{1862};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGetPaybackInfo {
  static constexpr GameMessageDefine messageId{1901};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCGetPaybackInfoRET {
  static constexpr GameMessageDefine messageId{1902};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> monthcardid;
  Optional<3, int32_t> payback;
  Repeated<4, int32_t> rewardid;
  Undeclared undeclared;
};

struct GameMessage_CGRewardPayback {
  static constexpr GameMessageDefine messageId{1903};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCRewardPaybackRET {
  static constexpr GameMessageDefine messageId{1904};
  Optional<1, int32_t> result;
  Optional<2, MonthCardInfoList> infos;
  Optional<3, rewardsdata> rewards;
  Repeated<4, int32_t> monthcardid;
  Undeclared undeclared;
};

MessageFamily PayMessages();

}  // namespace vextor
