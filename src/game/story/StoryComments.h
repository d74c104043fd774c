// Where the bullet comments join the story. Their door connects in a step of Phase::PostInitOther.
#pragma once

#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

enum class DanmuType { Movie, Dialog, Battle };

/// The place in the story that comments belong to.
struct StoryMoment {
  DanmuType type = DanmuType::Dialog;
  int storyId = 0;
  int time = 0;     ///< in a movie, milliseconds; in a dialog, the id of the line
  int allTime = 0;  ///< the milliseconds that the line is spoken; 0 without a voice
};

struct StoryComments : Single<StoryComments> {
  StoryComments() = default;

  Signal<const StoryMoment&> showDanmu, openSendWindow;
  Signal<> closeDanmu;
  Signal<bool> playing;  ///< the movie goes on, or is paused
};

}  // namespace vextor
