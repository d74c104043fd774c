// The small words that battles, their screens and their results share.
#pragma once

#include <cstdint>

namespace vextor {

/// The sides of the field; also the index into lists that are kept by side. The servers know them too.
enum TeamSide : int32_t {
  TEAMSIDE_LEFT = 0,
  TEAMSIDE_RIGHT = 1,
};

/// Classes of skills, shared with the servers. No message carries them.
enum SkillClassification : int32_t {
  SKILLCLS_ZERO = 0,
  SKILLCLS_MULTI_ATK = 1,
  SKILLCLS_RECOVER = 2,
};

/// How fast a battle plays.
enum class BattleSpeedType { BattleSpeed_1 = 1, BattleSpeed_2, BattleSpeed_Max };

/// Which kind of battle a result or a warning is about. The names are also those of the pages in the layouts that
/// differ by it.
enum class BattleEndModType { Normal, Challenge, isExpedtion, isPVC, isTest, isTower, ActivityInstance, Plot };

}  // namespace vextor
