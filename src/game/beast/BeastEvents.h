// What the events of guardian beasts carry.
#pragma once

#include <cstdint>

namespace vextor {

/// With GodBeast_AddSelfGodExp: who has been fed. Without a guid, the reply has changed nobody.
struct BeastFed {
  int64_t guid = 0;
  int levelBefore = 0;
};

}  // namespace vextor
