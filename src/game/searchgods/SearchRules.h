// How far a search has come, whom it meets, and who may fight them.
#pragma once

#include <cstdint>

#include "game/common/Refusal.h"
#include "game/story/StoryEnums.h"

namespace vextor {

class SearchGodsData;
struct HeroMainTableData;
struct LevelInfoData;
struct LevelTeamArgs;
struct TeamDraft;
struct TeamSetup;

/// What the summary's bar shows of an ended search, from 0 to 1.
float CountProgress(const SearchGodsData& search, int firstGrade);

/// The first boss of the last wave; null without one.
const HeroMainTableData* BossOf(const LevelInfoData& level);

/// In the search for the gods, a hero rests after a fight.
bool IsSearchGodsEestHeros(SceneTypeEnum sceneType, int64_t guid);

/// The stored team of that tag needs a hero, and none who rests.
Refusal WhyNoSearchFight(const TeamDraft& shown);

/// What is particular to the team page before such a fight.
void SetUpSearchFight(TeamSetup& setup, const LevelTeamArgs& args);

}  // namespace vextor
