// What the fighter info popup is opened with.
#pragma once

namespace vextor {

struct AvatarArgs {
  int heroGuid = 0;     ///< the fighter's number within the battle
  int selectSkill = 0;  ///< the skill to show first; 0 for none
};

}  // namespace vextor
