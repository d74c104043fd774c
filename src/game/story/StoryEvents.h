// What the story tells, and what its windows are given.
#pragma once

#include "framework/event/MessageDefine.h"

namespace vextor {

/// Of GuideLevelEnd and GuideFirstOpenWindow.
struct LevelArgs {
  int levelId = 0;
};

enum class DanmuType { Movie, Dialog, Battle };

/// The place in the story that bullet comments belong to.
struct StoryMoment {
  DanmuType type = DanmuType::Dialog;
  int storyId = 0;
  int time = 0;     ///< in a movie, milliseconds; in a dialog, the id of the line
  int allTime = 0;  ///< the milliseconds that the line is spoken; 0 without a voice
};

// Where the bullet comments join the story and its battles. These are invoked, for the comments keep time with it.
inline constexpr MessageDefine OnStoryMoment{1051};      ///< StoryMoment: it begins
inline constexpr MessageDefine OnStoryMomentOver{1052};  ///< and nothing that has comments follows
inline constexpr MessageDefine OnWriteDanmu{1053};       ///< StoryMoment: the player wants to write a comment on it
inline constexpr MessageDefine OnMoviePlaying{1054};     ///< BoolArg: the movie goes on, or is paused

struct StoryDialogWindowArgs {
  int storyId = 0;
  bool firstIn = false;
};

}  // namespace vextor
