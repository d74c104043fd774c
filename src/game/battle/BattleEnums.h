// The protocol's enums of battle.
#pragma once

#include <cstdint>

namespace vextor {

enum SkillClassification : int32_t {
  SKILLCLS_ZERO = 0,
  SKILLCLS_MULTI_ATK = 1,
  SKILLCLS_RECOVER = 2,
};

enum TeamSide : int32_t {
  TEAMSIDE_LEFT = 0,
  TEAMSIDE_RIGHT = 1,
};

}  // namespace vextor
