// What is particular to the team page and popup before a level of an instance.
#pragma once

namespace vextor {

struct LevelTeamArgs;
struct TeamSetup;

void SetUpChallenge(TeamSetup& setup, const LevelTeamArgs& args);  ///< and awakening
void SetUpActivityInstance(TeamSetup& setup, const LevelTeamArgs& args);

}  // namespace vextor
