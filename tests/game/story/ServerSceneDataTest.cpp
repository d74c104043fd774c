/*
 * Checks what the client derives from story progress: which levels are open, where the story
 * resumes and when a new chapter is announced. Pass reports a level as won the way a server update
 * would, and Resume computes the story record again from the levels won so far. The fixture's
 * tables hold two chapters in which story rows and battles alternate.
 */
#include "framework/tables/ConstantTables.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryNotices.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class StoryProgress : public MirrorTest {
 protected:
  void Pass(int level, int finishMod = 1) {
    scenes.UpdateScene({.config_id = level, .scene_state = 2, .finish_mod = finishMod});
  }
  int Resume() {
    scenes.InitStoryRecord();
    return scenes.storyRecord;
  }

  LoadedTable<LevelDataSet> levels{R"({
    "levelInfoList": [{"id": 1, "groupId": 1, "gameplayType": 1}, {"id": 2, "groupId": 1, "gameplayType": 1, "Unlock": 1, "lvLimit": 5},
                      {"id": 3, "groupId": 1, "gameplayType": 1, "difficultyType": 1, "Unlock": 2, "scenecheckmod": 3}],
    "storyList": [{"id": 10, "chapterId": 1}, {"id": 11, "chapterId": 1, "storyType": 2, "levelId": 1},
                  {"id": 12, "chapterId": 1}, {"id": 13, "chapterId": 1, "storyType": 2, "levelId": 2},
                  {"id": 20, "chapterId": 2}, {"id": 21, "chapterId": 2, "storyType": 2, "levelId": 3}, {"id": 22, "chapterId": 2}],
    "chapterStarList": [{"id": 7, "groupId": 1, "difficultyType": 1}]})"};
  ServerSceneData& scenes = Mirror<ServerSceneData>();
};

TEST_F(StoryProgress, LevelsOpenOneAfterAnother) {
  EXPECT_EQ(scenes.LevelIsLock(1), LevelLock::NotFetched);
  Receive(GameMessage_GCFetchSceneRET{});
  EXPECT_EQ(scenes.LevelIsLock(1), LevelLock::Open);
  Pass(1);
  // Level 1 is passed, as level 2 requires, but the player is below its lvLimit of 5. Once level 2
  // itself has been passed, that limit no longer closes it.
  EXPECT_EQ(scenes.LevelIsLock(2), LevelLock::PlayerLevel);
  EXPECT_EQ(scenes.LevelChallengeIsLock(2), ChallengeState::Open);
  Pass(2);
  EXPECT_EQ(scenes.LevelIsLock(2), LevelLock::Open);
  EXPECT_EQ(scenes.LevelIsLock(3), LevelLock::Prerequisite);
  // Level 3 has a scenecheckmod of 3 for its prerequisite. A pass of level 2 with finish_mod 1
  // does not meet it, and one with 7 does.
  Pass(2, 7);
  EXPECT_EQ(scenes.LevelIsLock(3), LevelLock::Open);
  EXPECT_EQ(scenes.GetLastPassLevel(0), 2);
  EXPECT_EQ(scenes.GetChapterLastLevel(1, 1), -1);
}

TEST_F(StoryProgress, ADifficultyCountsOnlyOnceTheChaptersStoryIsTold) {
  Pass(2);
  EXPECT_EQ(scenes.GetChapterDiffculty({.id = 1}), 0);
  // Row 13 is the last story row of chapter 1. Winning its battle alone leaves the difficulty at 0
  // until the checkpoint has reached that row.
  Me().checkpoint = 13;
  EXPECT_EQ(scenes.GetChapterDiffculty({.id = 1}), 1);
}

TEST_F(StoryProgress, TheStoryResumesAfterTheLastBattleWon) {
  EXPECT_EQ(Resume(), 10);
  // The story goes on at the row after the battle: level 1 is fought in row 11, so 12 follows.
  // Level 2 is in row 13, the end of its chapter, so the next is row 20 of chapter 2.
  for (const auto& [level, row] : {std::pair{1, 12}, {2, 20}, {3, 22}}) {
    Pass(level);
    EXPECT_EQ(Resume(), row);
  }
}

TEST_F(StoryProgress, ANewChapterIsToldOnlyOnceItIsOffered) {
  const LoadedTable<LevelDataSet> chapters{R"({"chapterList": [{"id": 1}, {"id": 2}],
      "storyList": [{"id": 10, "chapterId": 1}, {"id": 11, "chapterId": 1, "storyType": 99}]})"};
  Receive(GameMessage_GCFetchSceneRET{});
  Me().checkpoint = 10;
  // Chapter 2 is in the table both times, and only max_open_chapter decides. The doubled braces
  // are literal ones for Format, which leaves {0} as the place for the number.
  for (const int offered : {1, 2}) {
    const LoadedTable<ConstantDataSet> constants{
        Format(R"({{"constantLocalDatas": [{{"name": "max_open_chapter", "value": "{0}"}}]}})", offered)};
    EXPECT_EQ(NewChapterUnlock(), offered == 2);
  }
}

TEST_F(StoryProgress, StarBoxesAreFiledByChapterAndDifficulty) {
  Receive(
      GameMessage_GCFetchChapterRET{.chapterstarboxinfo = {{.chapterid = 7, .box1 = 1, .box2 = 2}, {.chapterid = 8}}});
  // Chapter id 7 is filed under group 1 and difficulty 1. Get counts from 0, so box1 with value 1
  // reads false and box2 with value 2 reads true. Id 8 has no row and ends in the log.
  EXPECT_FALSE(scenes.GetChapterReward(1, 1)->Get(0));
  EXPECT_TRUE(scenes.GetChapterReward(1, 1)->Get(1));
  EXPECT_THAT(log.complaints, testing::Contains("[Error]:章节8领奖数据不存在"));
}

}  // namespace
}  // namespace vextor
