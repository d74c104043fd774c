// What a leader's points can be spent on.
#pragma once

#include <cstdint>

namespace vextor {

/// The properties that take points; also the index into LeaderInfo::attrivutes_levels.
enum AttributesAdjustEnum : int32_t {
  AAE_NONE = 0,
  AAE_MAXHP = 1,
  AAE_ATTACK = 2,
  AAE_SPEEDUP = 3,
  AAE_SPEEDDOWN = 4,
  AAE_DEFENCE = 5,
  AAE_CRIRATE = 6,
  AAE_MAX = 7,
};

}  // namespace vextor
