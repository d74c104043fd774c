// The protocol's enums of tower.
#pragma once

#include <cstdint>

namespace vextor {

enum InfiniteTowerDifficulty : int32_t {
  ITD_EASY = 1,
  ITD_HARD = 2,
};

}  // namespace vextor
