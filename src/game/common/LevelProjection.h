// Where experience that is not spent yet would lead.
#pragma once

#include <cstdint>
#include <functional>

#include "engine/Capped.h"

namespace vextor {

struct LevelProjection {
  /// How much of the level is filled, rounded down.
  int Percent() const { return needed > 0 ? static_cast<int>(std::clamp(exp, -needed, needed) * 100 / needed) : 0; }

  int level = 0;
  int64_t exp = 0;     ///< within that level
  int64_t needed = 0;  ///< to leave it; 0 when the gain runs past the last level
};

/// `needOfLevel` answers below 0 where the levels have ended; the projection stops before that.
inline LevelProjection ProjectLevel(int level, int64_t exp, int64_t gain,
                                    const std::function<int64_t(int)>& needOfLevel) {
  for (exp = CappedSum(exp, gain);; ++level) {
    const int64_t needed = needOfLevel(level);
    if (needed < 0) return {.level = CappedDifference(level, 1)};
    if (exp < needed) return {level, exp, needed};
    exp -= needed;
  }
}

}  // namespace vextor
