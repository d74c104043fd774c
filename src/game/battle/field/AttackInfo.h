// How a strike looks on the one who takes it.
#pragma once

#include <string>

#include "engine/Geometry.h"

namespace vextor {

struct AttackInfo {
  Color flashColor;
  float flashTime = 0.2f;
  std::string hitEffectName = "Hit_Normal";  ///< empty for none
  Vec3 hitEffectOffset;                      ///< from the middle of the body
  bool randomRotate = true;
  bool randomScale = true;
  std::string AtkedAction;  ///< empty, "atked_light", "floated" or "add_atk"; any other leaves the target as it is
};

/// A simulated strike shows the reactions and leaves the hits to a later, real one.
enum class Strike { Real, Simulated };

}  // namespace vextor
