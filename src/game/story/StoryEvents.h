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

/// Of OnPlotInstanceStartRet: a biography begins.
struct PlotInstanceStartArgs {
  int plotid = 0;
  int difficulty = 0;
};

/// Of OnSearchGodsBothLevel: the grade on show has both its levels.
struct SearchGodsBothLevelEventArg {
  int gradeId = 0;
};

/// Opens what is known of a region of the search for gods.
struct IntelligenceWndArgs {
  int searchid = 0;
};

}  // namespace vextor
