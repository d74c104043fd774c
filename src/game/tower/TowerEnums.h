// The difficulties of the endless tower.
#pragma once

#include <cstdint>

namespace vextor {

/// Each has its own floor to climb from.
enum InfiniteTowerDifficulty : int32_t {
  ITD_EASY = 1,
  ITD_HARD = 2,
};

}  // namespace vextor
