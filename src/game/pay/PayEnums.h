// The numbers of payments and of what they earn.
#pragma once

#include <cstdint>

namespace vextor {

/// The store through which a build pays. Each publisher's bridge reports its own.
enum PayPlatform : int32_t {
  PAY_PLATFORM_NONE = 0,  // the development bridge
  PAY_PLATFORM_ANDROID = 1,
  PAY_PLATFORM_IOS = 2,
  PAY_PLATFORM_TW_ANDROID = 3,
  PAY_PLATFORM_TW_ANDROID_JINLIU = 4,
  PAY_PLATFORM_SAMSUNG = 5,
  PAY_PLATFORM_TW_IOS = 6,
  PAY_PLATFORM_ANDROID_UNICON = 7,
  PAY_PLATFORM_VARNEL_ANDROID = 8,
  PAY_PLATFORM_VARNEL_IOS = 9,
  PAY_PLATFORM_KR_ANDROID = 10,
  PAY_PLATFORM_KR_IOS = 11,
  PAY_PLATFORM_VARNEL_MYCARD = 12,
  PAY_PLATFORM_TAMS_CPS = 13,
};

/// Why an order fails. The client shows the error's text without telling them apart.
enum PayErrorCode : int32_t {
  PAYERRORCODE_SUCCESS = 0,
  PAYERRORCODE_NO_ORDER = 1,
  PAYERRORCODE_ORDER_STATUS_ERR = 2,
  PAYERRORCODE_ORDER_GOODS_ERR = 3,
};

/// The tags of the shops that the client draws from its tables, and the ids of their titles.
enum ChargeShopTag {
  RechargeId = 9100011,
  ExchangeId = 9100012,
  MonthCardId = 9100013,
  WelfareId = 9100017,  // the rewards for accumulated recharge
};

/// The two month cards.
enum MonthCardType : int32_t {
  MCT_NORMAL = 0,
  MCT_SENIOR = 1,
};

/// Whether the player holds a month card.
enum MonthCardStatus : int32_t {
  MCS_CAN = 0,  // no: it can be bought
  MCS_ALREADY = 1,
};

/// Whether a tier of accumulated recharge has been claimed.
enum AccumulateRechargeAwardStatus : int32_t {
  ARAS_NONE = 0,
  ARAS_NONEAS_DONE = 1,
};

/// Whether a month card's reward has been given. No message carries it.
enum MonthCardAwardStatus : int32_t {
  MCAS_NONE = 0,
  MCAS_DONE = 1,
};

/// Whether a reward of the growth fund has been given. No message carries it.
enum FundAwardStatus : int32_t {
  FAS_NONE = 0,
  FAS_DONE = 1,
};

/// Where a gift from the web comes from. No message carries it.
enum GiftWebPlatform : int32_t {
  GWP_General = 0,
  GWP_IOS = 1,
  GWP_QORDEL = 2,
};

/// Whether such a gift arrived. No message carries it.
enum GiftRewardResult : int32_t {
  GIFT_SUCCESS = 0,
  GIFT_FAILED = -1,
  GIFT_PLAYER_NOT_EXIST = -2,
};

}  // namespace vextor
