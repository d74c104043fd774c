// The red dots of the chapters: boxes to claim, and a new chapter to begin.
#pragma once

#include <optional>

namespace vextor {

class Client;

// Without a difficulty: at any of 1, 2 and 3.
bool ChapterBoxIsReady(int chapter, std::optional<int> difficulty = {});     ///< the box of one of its levels
bool ChapterRewardIsReady(int chapter, std::optional<int> difficulty = {});  ///< a box for its stars

/// The story has come to the end of a chapter, and the next, which is offered, is open.
bool NewChapterUnlock();

void AddStoryNotices(Client& client);

}  // namespace vextor
