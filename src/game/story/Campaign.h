// The player's way through the chapters: which are offered, where the story goes on, and why something is locked.
#pragma once

#include <span>

#include "game/common/Refusal.h"
#include "game/story/LevelTables.h"

namespace vextor {

/// The first "max_open_chapter" of the table.
std::span<const LevelChapterData> OfferedChapters();
/// The place among them of the last before the first that is locked.
int FurthestChapter();

/// Whether the player's checkpoint lies in this chapter.
bool StoryIsUnderWay(const LevelChapterData& chapter);
/// The checkpoint's step, or the earliest of the battles just before it that have not been won. Null without one.
const LevelStoryData* StepToResume();

/// What the level waits for: the player's level, or another level.
Refusal WhyLocked(const LevelInfoData& level);
Refusal WhyLocked(const LevelChapterData& chapter);

}  // namespace vextor
