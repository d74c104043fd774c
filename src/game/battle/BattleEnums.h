// The two enums that the servers share with the battle.
#pragma once

#include <cstdint>

namespace vextor {

/// The sides of the field; also the index into lists that are kept by side.
enum TeamSide : int32_t {
  TEAMSIDE_LEFT = 0,
  TEAMSIDE_RIGHT = 1,
};

/// Classes of skills. No message carries them.
enum SkillClassification : int32_t {
  SKILLCLS_ZERO = 0,
  SKILLCLS_MULTI_ATK = 1,
  SKILLCLS_RECOVER = 2,
};

}  // namespace vextor
