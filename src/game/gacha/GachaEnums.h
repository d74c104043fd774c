// The kinds of draws, pools and pity ("baodi").
#pragma once

#include <cstdint>

namespace vextor {

/// One draw, or a pool's batch of them.
enum GachaOpt : int32_t {
  GACHAOPT_SINGLE = 1,
  GACHAOPT_MULTI = 2,
};

/// When a pool is open.
enum GachaType : int32_t {
  GACHATYPE_NORMAL = 1,  // always
  GACHATYPE_TIMELIMIT = 2,
  GACHATYPE_ITEM = 3,  // while the player holds one of its items
  GACHATYPE_ACTIVITY = 4,
  GACHATYPE_TIMELIMITANDITEM = 5,
};

/// The ways in which bad luck is made up for.
enum GachaBaoDiType : int32_t {
  GBDT_None = 0,
  GBDT_Base = 1,
  GBDT_Recharge = 2,
  GBDT_Pyramid = 3,     // the fan that fills tier by tier
  GBDT_Allowances = 4,  // the guarantee of a ten-draw
};

/// The draws that the server keeps statistics of. No message carries it.
enum StatisticsEnum : int32_t {
  StatisticsEnum_Gacha_nezha = 1,
};

}  // namespace vextor
