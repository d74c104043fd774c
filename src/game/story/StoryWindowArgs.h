// What the pages of the story and of the activity instances are opened with.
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

struct ActivityInstanceWindowArgs {
  int instanceId = 0;  ///< whose card is open: a plot instance's id, any other's level group; 0 for none
};

struct BiographyListWindowArgs {
  int heroId = 0;  ///< a hero group
};

}  // namespace vextor
