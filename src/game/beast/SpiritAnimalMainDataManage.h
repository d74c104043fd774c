// The beast that the player is looking at, which the beasts' page and scripts share.
#pragma once

#include <cstdint>

namespace vextor {

struct SpiritAnimalMainDataManage {
  int64_t curGodBeastGuid = 0;  ///< 0 before the page has been opened
};

}  // namespace vextor
