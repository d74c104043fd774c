// The numbers of the expedition ("anabasis").
#pragma once

#include <cstdint>

namespace vextor {

/// The two values of carried health that are not hit points.
enum AnabasisBloodStatus : int32_t {
  ABSTATUS_DIE = -1,  // dead; so is any negative value
  ABSTATUS_MAX = 0,   // unhurt
};

/// How long an expedition buff lasts.
enum AnabasisBuffType : int32_t {
  AnabasisBuffType_Forever = 0,
  AnabasisBuffType_NextFight = 1,
};

}  // namespace vextor
