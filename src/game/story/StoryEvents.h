// What the story's events and windows are given.
#pragma once

namespace vextor {

/// Of GuideLevelEnd and GuideFirstOpenWindow.
struct LevelArgs {
  int levelId = 0;
};

struct StoryDialogWindowArgs {
  int storyId = 0;
  bool firstIn = false;
};

}  // namespace vextor
