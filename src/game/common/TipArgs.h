// What the tips that point at a place on the screen are opened with.
#pragma once

#include <string>

#include "engine/Geometry.h"

namespace vextor {

/// Opens the tip that tells when stamina comes back.
struct TipStrenghArg {
  Vec2 rootPos;  ///< the middle of the counter's lower edge
  float rootWidth = 0, rootHeight = 0;
};

/// Opens a tip with any text.
struct TipCommonArg {
  Vec2 RootPos;
  Vec2 Offset;
  std::string Context;
};

}  // namespace vextor
