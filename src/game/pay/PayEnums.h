// The protocol's enums of pay.
#pragma once

#include <cstdint>

namespace vextor {

enum GiftRewardResult : int32_t {
  GIFT_SUCCESS = 0,
  GIFT_FAILED = -1,
  GIFT_PLAYER_NOT_EXIST = -2,
};

enum GiftWebPlatform : int32_t {
  GWP_General = 0,
  GWP_IOS = 1,
  GWP_QORDEL = 2,
};

enum PayErrorCode : int32_t {
  PAYERRORCODE_SUCCESS = 0,
  PAYERRORCODE_NO_ORDER = 1,
  PAYERRORCODE_ORDER_STATUS_ERR = 2,
  PAYERRORCODE_ORDER_GOODS_ERR = 3,
};

enum PayPlatform : int32_t {
  PAY_PLATFORM_NONE = 0,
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

enum AccumulateRechargeAwardStatus : int32_t {
  ARAS_NONE = 0,
  ARAS_NONEAS_DONE = 1,
};

enum FundAwardStatus : int32_t {
  FAS_NONE = 0,
  FAS_DONE = 1,
};

enum MonthCardAwardStatus : int32_t {
  MCAS_NONE = 0,
  MCAS_DONE = 1,
};

enum MonthCardStatus : int32_t {
  MCS_CAN = 0,
  MCS_ALREADY = 1,
};

enum MonthCardType : int32_t {
  MCT_NORMAL = 0,
  MCT_SENIOR = 1,
};

}  // namespace vextor
