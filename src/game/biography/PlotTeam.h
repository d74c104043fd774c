// What is particular to the team page before a fight of a biography.
#pragma once

namespace vextor {

struct LevelTeamArgs;
struct TeamSetup;

void SetUpPlotFight(TeamSetup& setup, const LevelTeamArgs& args);

}  // namespace vextor
