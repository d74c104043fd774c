// The player's way through the chapters: which are offered, where the story goes on, and why something is locked.
#pragma once

#include <span>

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

/// A toast that tells what the level waits for. False, and none, unless the player's level or another level locks it.
bool WarnOfLock(const LevelInfoData& level);
/// False for an open chapter.
bool WarnOfLock(const LevelChapterData& chapter);

/// The team page for a level of a map.
void ChooseTeamFor(int levelId);

}  // namespace vextor
