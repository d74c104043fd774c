// The rank lists.
#pragma once

#include <cstdint>

namespace vextor {

/// The client asks only for those of real-time PVP and of the arena (PVC).
enum RANK_LIST_TYPE : int32_t {
  RANK_LIST_NONE = 0,
  RANK_LIST_RANKPVP = 1,
  RANK_LIST_SECRETAREA_EASY = 2,
  RANK_LIST_SECRETAREA_HARD = 3,
  RANK_LIST_SECRETAREA_TORTURE = 4,
  RANK_LIST_PVC = 5,
};

}  // namespace vextor
