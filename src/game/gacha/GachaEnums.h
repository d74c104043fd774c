// The protocol's enums of gacha.
#pragma once

#include <cstdint>

namespace vextor {

enum GachaBaoDiType : int32_t {
  GBDT_None = 0,
  GBDT_Base = 1,
  GBDT_Recharge = 2,
  GBDT_Pyramid = 3,
  GBDT_Allowances = 4,
};

enum GachaOpt : int32_t {
  GACHAOPT_SINGLE = 1,
  GACHAOPT_MULTI = 2,
};

enum GachaType : int32_t {
  GACHATYPE_NORMAL = 1,
  GACHATYPE_TIMELIMIT = 2,
  GACHATYPE_ITEM = 3,
  GACHATYPE_ACTIVITY = 4,
  GACHATYPE_TIMELIMITANDITEM = 5,
};

enum StatisticsEnum : int32_t {
  StatisticsEnum_Gacha_nezha = 1,
};

}  // namespace vextor
