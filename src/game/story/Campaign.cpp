/*
 * Joins the level tables with the mirrored server state to tell how far the player has come, and
 * keeps nothing between calls. Both checkpoint questions go through one lookup, which may give
 * null. The lock functions turn a LevelLock into a Refusal, and a chapter that waits for a level
 * passes the question on to the level's own.
 */
#include "game/story/Campaign.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

const LevelStoryData* CheckpointStep() {
  return Table<LevelDataSet>().GetStoryData(Mirror<ServerPlayerData>().checkpoint());
}

}  // namespace

std::span<const LevelChapterData> OfferedChapters() {
  const auto& all = Table<LevelDataSet>().chapterList;
  if (all.empty()) return {};
  // The constant is raised to at least 0 before it becomes a size_t, where a negative would turn
  // into a huge count. With 12 rows, 20 offers 12 and -1 offers none.
  return {all.data(), std::min<size_t>(all.size(), std::max(0, ConstantDataTool::GetIntVal_Local("max_open_chapter")))};
}

int FurthestChapter() {
  const auto chapters = OfferedChapters();
  const auto locked = std::ranges::find_if(chapters, [](const auto& chapter) {
    return Mirror<ServerSceneData>().ChapterIsLock(chapter) != LevelLock::Open;
  });
  // Two open chapters and then a locked one give 2 - 1 = 1; with none locked, the end iterator
  // leads to the last. The result is 0 also when the first is locked or none is offered, so it
  // doesn't prove that a chapter exists there.
  return std::max<int>(0, locked - chapters.begin() - 1);
}

bool StoryIsUnderWay(const LevelChapterData& chapter) {
  const LevelStoryData* step = CheckpointStep();
  return step && step->chapterId == chapter.id;
}

const LevelStoryData* StepToResume() {
  const LevelStoryData* beginning = CheckpointStep();
  if (!beginning) return nullptr;
  const auto& table = Table<LevelDataSet>();
  // Walks back from the checkpoint, passing over steps without a battle, until a won battle or
  // another chapter. With battles A won and B and C not, a checkpoint after C resumes at B.
  for (const auto* step = table.GetPreStoryData(beginning->id); step && step->chapterId == beginning->chapterId;
       step = table.GetPreStoryData(step->id)) {
    if (step->storyType != LevelStoryData::battleType) continue;
    if (Mirror<ServerSceneData>().LevelIsFinish(step->levelId)) break;
    beginning = step;
  }
  return beginning;
}

Refusal WhyLocked(const LevelInfoData& level) {
  switch (Mirror<ServerSceneData>().LevelIsLock(level.id)) {
    case LevelLock::PlayerLevel: return {"LEVEL_LOCK_WARNING2", level.lvLimit, Mirror<ServerPlayerData>().level()};
    case LevelLock::Prerequisite:
      if (const auto* before = Table<LevelDataSet>().GetLevelInfo(level.Unlock))
        return {"LEVEL_LOCK_WARNING", LocalizedDataTool::GetString(before->Name)};
      return Refusal::Silently();
    default: return {};
  }
}

Refusal WhyLocked(const LevelChapterData& chapter) {
  const auto& table = Table<LevelDataSet>();
  const LevelLock lock = Mirror<ServerSceneData>().ChapterIsLock(chapter);
  if (lock == LevelLock::Open) return {};
  if (lock == LevelLock::Story) {
    const LevelStoryData* step = table.GetStoryData(chapter.unlockStory);
    if (const auto* before = step ? table.GetChapter(step->chapterId) : nullptr)
      return {"LEVEL_LOCK_WARNING3", LocalizedDataTool::GetString(before->chapterNum)};
  } else if (const auto* level = table.GetLevelInfo(chapter.unlockLevel)) {
    // A level that gives no refusal of its own falls through to the silent one, so the chapter
    // isn't reported as open.
    if (Refusal refusal = WhyLocked(*level)) return refusal;
  }
  return Refusal::Silently();
}

}  // namespace vextor
