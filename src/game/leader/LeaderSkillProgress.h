// How far a leader's talents have brought one of its skills, and what the skill still waits for.
#pragma once

#include <vector>

#include "game/common/Refusal.h"

namespace vextor {

struct TalentTableData;

struct LeaderSkillProgress {
  /// `talents` are those of the leader's record. A skill that no row unlocks is open and of level 1.
  static LeaderSkillProgress Of(int skillId, const std::vector<int>& talents, int playerLevel);

  /// What one level of a talent adds to the skill.
  struct Line {
    const TalentTableData* talent;
    int number;
    bool reached;
  };

  int level = 1;  ///< that of all its talents together
  std::vector<Line> lines;
  Refusal lock;  ///< what is needed to use it, while that is lacking
};

}  // namespace vextor
