// What the pages of the story and of the activity instances are opened with.
#pragma once

namespace vextor {

struct StroyMainWindowArgs {
  int chapterId = 0;
};

struct ActivityInstanceWindowArgs {
  int instanceId = 0;  ///< whose card is open: a plot instance's id, any other's level group; 0 for none
};

}  // namespace vextor
