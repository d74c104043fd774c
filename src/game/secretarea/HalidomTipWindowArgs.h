// What the tip of a relic or a battle item is opened with.
#pragma once

#include <string>

#include "engine/Geometry.h"

namespace vextor {

struct HalidomTipWindowArgs {
  std::string des, name;
  Vec2 pos, size;  ///< of what is pressed, on the stage
};

}  // namespace vextor
