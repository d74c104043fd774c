// How far a search has come, whom it meets, and who may fight them.
#pragma once

#include "game/common/Refusal.h"

namespace vextor {

class SearchGodsData;
struct HeroMainTableData;
struct LevelInfoData;
struct TeamDraft;

/// What the summary's bar shows of an ended search, from 0 to 1.
float CountProgress(const SearchGodsData& search, int firstGrade);

/// The first boss of the last wave; null without one.
const HeroMainTableData* BossOf(const LevelInfoData& level);

/// The stored team of that tag needs a hero, and none who rests.
Refusal WhyNoSearchFight(const TeamDraft& shown);

}  // namespace vextor
