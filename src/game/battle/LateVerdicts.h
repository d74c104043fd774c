// Room servers give their verdicts unasked, and the battle's mode shows them. One that finds the battle left still
// brings what it brings.
#pragma once

#include "engine/time/Lifetime.h"

namespace vextor {

struct LateVerdicts {
  LateVerdicts();

  Lifetime life;
};

}  // namespace vextor
