// The protocol's enums of expedition.
#pragma once

#include <cstdint>

namespace vextor {

enum AnabasisBloodStatus : int32_t {
  ABSTATUS_DIE = -1,
  ABSTATUS_MAX = 0,
};

enum AnabasisBuffType : int32_t {
  AnabasisBuffType_Forever = 0,
  AnabasisBuffType_NextFight = 1,
};

}  // namespace vextor
