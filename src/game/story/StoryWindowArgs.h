// What the pages of the story are opened with.
#pragma once

#include "game/story/LevelTables.h"

namespace vextor {

struct StroyMainWindowArgs {
  int chapterId = 0;
};

struct DropExplainWindowArgs {
  LevelChapterData chapterData;
};

struct PassBoxShowWindowArgs {
  LevelChapterData chapterData;
  int difficulty = 0;  ///< the tab, from 0
  int dropId = 0;
};

}  // namespace vextor
