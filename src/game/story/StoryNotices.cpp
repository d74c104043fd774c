#include "game/story/StoryNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/Campaign.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

bool LevelBoxWaits(int chapter, int difficulty) {
  return std::ranges::any_of(Table<LevelDataSet>().GetChapterLevelList(chapter, difficulty), [](const auto* level) {
    return level->passbox != 0 && Mirror<ServerSceneData>().BoxIsReady(level->id);
  });
}

bool StarBoxWaits(int chapter, int difficulty) {
  const auto& levels = Table<LevelDataSet>();
  const ChapterStarData* boxes = levels.GetChapterStarData(chapter, difficulty);
  if (!boxes) return false;

  const ServerSceneData& scenes = Mirror<ServerSceneData>();
  int64_t stars = 0;
  for (const auto* level : levels.GetChapterLevelList(chapter, difficulty)) stars += scenes.LevelStarCount(level->id);
  const ChapterStarReward* claimed = scenes.GetChapterReward(chapter, difficulty);
  for (int box = 0; box < std::ssize(boxes->starList); ++box) {
    if (stars >= boxes->starList[box] && !(claimed && claimed->Get(box))) return true;
  }
  return false;
}

bool AtDifficulty(bool (*waits)(int, int), int chapter, std::optional<int> difficulty) {
  return difficulty ? waits(chapter, *difficulty) : waits(chapter, 1) || waits(chapter, 2) || waits(chapter, 3);
}

bool HasSomethingToClaim(int chapter, std::optional<int> difficulty) {
  return ChapterBoxIsReady(chapter, difficulty) || ChapterRewardIsReady(chapter, difficulty);
}

}  // namespace

bool ChapterBoxIsReady(int chapter, std::optional<int> difficulty) {
  return AtDifficulty(LevelBoxWaits, chapter, difficulty);
}

bool ChapterRewardIsReady(int chapter, std::optional<int> difficulty) {
  return AtDifficulty(StarBoxWaits, chapter, difficulty);
}

bool NewChapterUnlock() {
  const auto& levels = Table<LevelDataSet>();
  const LevelStoryData* step = levels.GetNextStoryData(Mirror<ServerPlayerData>().checkpoint());
  if (!step || step->storyType != LevelStoryData::epilogueType) return false;
  const LevelChapterData* next = levels.GetNextChapter(step->chapterId);
  return next && std::ranges::count(OfferedChapters(), next->id, &LevelChapterData::id) > 0 &&
         Mirror<ServerSceneData>().ChapterIsLock(*next) == LevelLock::Open;
}

void AddStoryNotices(Client& client) {
  using enum NoticeEnum;
  client.Notice(LDotNewChapter, [](NoticeParam) { return NewChapterUnlock(); });
  client.Notice(LDotChapterDifficultyBox,
                [](NoticeParam part) { return HasSomethingToClaim(part.first, part.second); });
  client.Notice(LDotChapterBox, [](NoticeParam chapter) { return HasSomethingToClaim(chapter.first, {}); });

  client.NoticeNodes(LDotChapterBox,
                     [](NoticeParam) { return NodesOf(Table<LevelDataSet>().chapterList, &LevelChapterData::id); });
}

}  // namespace vextor
