#include "game/story/ServerSceneData.h"

#include "engine/LogSystem.h"
#include "framework/network/Send.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

constexpr int scenePassed = 2;
constexpr int boxReady = 1, boxClaimed = 2;
constexpr int mainLine = 1;  // a level's gameplayType

}  // namespace

bool ChapterStarReward::Get(int index) const {
  const int boxes[] = {chapterstarbox.box1, chapterstarbox.box2, chapterstarbox.box3};
  return index >= 0 && index < std::ssize(boxes) && boxes[index] == boxClaimed;
}

void ServerSceneData::RequireData() const {
  Send(GameMessage_FetchScene{.playerguid = Mirror<ServerPlayerData>().guid()});
}

void ServerSceneData::RequireChapterRewardData() const { Send(GameMessage_CGFetchChapter{}); }

void ServerSceneData::InitDataFromServer(const std::vector<SceneInfo>& scenes) {
  scenes_.Refill(scenes);
  fetched_ = true;
}

void ServerSceneData::InitChapterDataFromServer(const std::vector<chapterstarboxinfo>& boxes) {
  chapterStars_.clear();
  for (const chapterstarboxinfo& box : boxes) {
    if (!SetChapterStar(box)) LogSystem::Error("章节{0}领奖数据不存在", box.chapterid);
  }
}

void ServerSceneData::UpdateChapterStar(const std::vector<chapterstarboxinfo>& boxes) {
  for (const chapterstarboxinfo& box : boxes) SetChapterStar(box);
}

bool ServerSceneData::SetChapterStar(const chapterstarboxinfo& box) {
  const ChapterStarData* row = Table<LevelDataSet>().GetChapterStarDataById(box.chapterid);
  if (row) chapterStars_[{row->groupId, row->difficultyType}] = {box, row};
  return row != nullptr;
}

void ServerSceneData::UpdateBoxState(int levelId) {
  SceneInfo* scene = scenes_.Find(levelId);
  if (!scene) return LogSystem::Error("领取无效的关卡{0}宝箱成功！", levelId);
  scene->box_state = boxClaimed;
}

bool ServerSceneData::LevelIsFinish(int levelId, int finishMod) const {
  const SceneInfo* scene = scenes_.Find(levelId);
  return scene && scene->scene_state == scenePassed && FinishModState(scene->finish_mod, finishMod);
}

bool ServerSceneData::PrerequisiteMet(const LevelInfoData& level) const {
  return level.Unlock == 0 || LevelIsFinish(level.Unlock, level.scenecheckmod);
}

LevelLock ServerSceneData::LevelIsLock(int levelId) const {
  if (!fetched_) return LevelLock::NotFetched;
  const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(levelId);
  if (!level || Passed(levelId)) return LevelLock::Open;
  if (Mirror<ServerPlayerData>().level() < level->lvLimit) return LevelLock::PlayerLevel;
  return PrerequisiteMet(*level) ? LevelLock::Open : LevelLock::Prerequisite;
}

ChallengeState ServerSceneData::LevelChallengeIsLock(int levelId) const {
  if (Passed(levelId)) return ChallengeState::Passed;
  const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(levelId);
  return !level || PrerequisiteMet(*level) ? ChallengeState::Open : ChallengeState::Locked;
}

bool ServerSceneData::BoxIsReady(int levelId) const { return BoxState(levelId) == boxReady; }

int ServerSceneData::GetLastPassLevel(int difficulty) const {
  int last = -1;
  for (const SceneInfo& scene : scenes_) {
    const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(static_cast<int>(scene.config_id));
    if (level && level->gameplayType == mainLine && level->difficultyType == difficulty && Passed(level->id)) {
      last = std::max(last, level->id);
    }
  }
  return last;
}

LevelLock ServerSceneData::ChapterIsLock(const LevelChapterData& chapter) const {
  return Mirror<ServerPlayerData>().AchieveCheckpoint(chapter.unlockStory) ? LevelIsLock(chapter.unlockLevel)
                                                                           : LevelLock::Story;
}

int ServerSceneData::GetChapterDiffculty(const LevelChapterData& chapter) const {
  const auto& table = Table<LevelDataSet>();
  const LevelStoryData* end = table.GetChapterEndStory(chapter.id);
  if (end && !Mirror<ServerPlayerData>().AchieveCheckpoint(end->id)) return 0;
  int played = 0;
  for (const auto& levels : table.GetChapterLevelList(chapter.id)) {
    if (levels.empty() || !Passed(levels.back()->id)) break;
    ++played;
  }
  return played;
}

int ServerSceneData::GetChapterLastLevel(int chapter, int difficulty) const {
  const auto difficulties = Table<LevelDataSet>().GetChapterLevelList(chapter);
  if (difficulty < 0 || difficulty >= std::ssize(difficulties)) return -1;
  int last = -1;
  for (const LevelInfoData* level : difficulties[difficulty]) {
    if (Passed(level->id)) last = level->id;
  }
  return last;
}

const ChapterStarReward* ServerSceneData::GetChapterReward(int chapter, int difficulty) const {
  const auto reward = chapterStars_.find({chapter, difficulty});
  return reward == chapterStars_.end() ? nullptr : &reward->second;
}

void ServerSceneData::InitStoryRecord() {
  const auto& story = Table<LevelDataSet>().storyList;
  if (story.empty()) return;
  auto row = scenes_.size() == 0 ? story.begin() : std::ranges::find_if(story, [this](const LevelStoryData& step) {
    return step.storyType == LevelStoryData::battleType && step.levelId != -1 && !LevelIsFinish(step.levelId);
  });
  if (row == story.end()) {
    storyRecord = story.back().id;
    return;
  }
  while (row != story.begin() && row[-1].chapterId == row->chapterId) {
    if (row->chapterId != 0 && row[-1].storyType == LevelStoryData::battleType) break;
    row = row->chapterId == 0 ? story.begin() : row - 1;  // the prologue is always played from its start
  }
  storyRecord = row->id;
}

}  // namespace vextor
