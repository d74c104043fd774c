// The player's way through the levels, which the server calls scenes: what is passed, locked, starred and claimed.
#pragma once

#include <map>
#include <optional>

#include "framework/Keyed.h"
#include "game/instance/InstanceMessages.h"
#include "game/story/StoryMessages.h"

namespace vextor {

struct ChapterStarData;
struct LevelChapterData;
struct LevelInfoData;

/// Scripts know these by their numbers.
enum class LevelLock { Open = 0, PlayerLevel = 1, Prerequisite = 2, Story = 3, NotFetched = 10 };
enum class ChallengeState { Open = 1, Passed = 2, Locked = 3 };

/// The three boxes that the stars of one chapter and difficulty earn.
struct ChapterStarReward {
  /// Whether the box 0, 1 or 2 has been claimed.
  bool Get(int index) const;

  chapterstarboxinfo chapterstarbox;
  const ChapterStarData* chapterStarData = nullptr;
};

class ServerSceneData {
 public:
  /// Finish modes are bits; 0 asks for none.
  static constexpr int anyFinish = 0, normalFinish = 1;

  void RequireData() const;
  void RequireChapterRewardData() const;
  void InitDataFromServer(const std::vector<SceneInfo>& scenes);
  void InitChapterDataFromServer(const std::vector<chapterstarboxinfo>& boxes);
  void UpdateScene(const SceneInfo& scene) { scenes_.Set(scene); }
  void UpdateChapterStar(const std::vector<chapterstarboxinfo>& boxes);

  /// The level's box has been claimed.
  void UpdateBoxState(int levelId);

  const std::vector<SceneInfo>& Scenes() const { return scenes_.All(); }

  // Levels.
  bool LevelIsFinish(int levelId, int finishMod = normalFinish) const;
  static bool FinishModState(int achieved, int wanted) { return (wanted & ~achieved) == 0; }
  LevelLock LevelIsLock(int levelId) const;
  ChallengeState LevelChallengeIsLock(int levelId) const;  ///< the player's own level does not matter here
  int LevelStarCount(int levelId) const { return scenes_.Get(levelId).star; }
  int BoxState(int levelId) const { return scenes_.Get(levelId).box_state; }
  bool BoxIsReady(int levelId) const;
  int GetLastPassLevel(int difficulty) const;  ///< of the main line; -1 for none

  // Chapters.
  LevelLock ChapterIsLock(const LevelChapterData& chapter) const;
  int GetChapterDiffculty(const LevelChapterData& chapter) const;  ///< how many are played through
  int GetChapterLastLevel(int chapter, int difficulty) const;      ///< the last that is passed; -1 for none
  const ChapterStarReward* GetChapterReward(int chapter, int difficulty) const;
  const auto& ChapterRewards() const { return chapterStars_; }

  /// Sets storyRecord to the beginning of the stretch of story that leads to the first battle not yet won.
  void InitStoryRecord();
  void SaveStoryRecord(int storyId) { storyRecord = std::max(storyRecord, storyId); }

  int storyRecord = 0;  ///< the story row at which the story line resumes
  int curLevelId = 0;   ///< of the battle entered last
  std::optional<GameMessage_GCAwakeInstanceInfoRET> curTempRandomMap;  ///< kept for the awakening window

 private:
  bool Passed(int levelId) const { return LevelIsFinish(levelId, anyFinish); }
  bool PrerequisiteMet(const LevelInfoData& level) const;
  bool SetChapterStar(const chapterstarboxinfo& box);

  bool fetched_ = false;
  Keyed<SceneInfo, &SceneInfo::config_id> scenes_;
  std::map<std::pair<int, int>, ChapterStarReward> chapterStars_;  // by chapter and difficulty
};

}  // namespace vextor
