#include "game/story/LevelTables.h"

#include "engine/LogSystem.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/ScriptTables.h"

namespace vextor {

std::array<BattleEnemyInfo, 6> LevelBattleData::Enemies() const {
  return {{{hero_1, property_1},
           {hero_2, property_2},
           {hero_3, property_3},
           {hero_4, property_4},
           {hero_5, property_5},
           {hero_6, property_6}}};
}

void LevelInfoData::Complete() { LetScriptMend<"LevelInfoData.new">(*this); }

void LevelBattleData::Complete() { LetScriptMend<"BattleEnemyWave.new">(*this); }

void ChapterStarData::Complete() {
  starList = {star1, star2, star3};
  rewardList = {reward1, reward2, reward3};
}

RowSpan<LevelBattleData> LevelDataSet::GetBattleGroup(int battleGroup) const {
  return Overridable<&LevelDataSet::GetBattleGroup>(battleGroup, wavesByGroup.Find(battleGroup));
}

const LevelStoryData* LevelDataSet::GetPreStoryData(int id) const {
  const auto* step = GetStoryData(id);
  return step ? RowAt(storyList, step - storyList.data() - 1) : nullptr;
}

const LevelStoryData* LevelDataSet::GetNextStoryData(int id) const {
  const auto* step = GetStoryData(id);
  const auto* next = step ? RowAt(storyList, step - storyList.data() + 1) : nullptr;
  return next && (step->chapterId == 0 || step->chapterId == next->chapterId) ? next : nullptr;
}

const LevelChapterData* LevelDataSet::GetNextChapter(int id) const {
  const auto* chapter = FirstRow(chapterList, [id](const auto& row) { return row.id == id; });
  return chapter ? RowAt(chapterList, chapter - chapterList.data() + 1) : nullptr;
}

std::vector<const LevelInfoData*> LevelDataSet::GetChapterLevelList(int chapter, int difficulty) const {
  std::vector<const LevelInfoData*> levels;
  for (const auto* level : levelsByChapter.Find(chapter)) {
    if (level->difficultyType == difficulty) levels.push_back(level);
  }
  return levels;
}

std::vector<std::vector<const LevelInfoData*>> LevelDataSet::GetChapterLevelList(int chapter) const {
  std::vector<std::vector<const LevelInfoData*>> byDifficulty;
  for (const auto* level : levelsByChapter.Find(chapter)) {
    if (level->difficultyType >= std::ssize(byDifficulty)) byDifficulty.resize(size_t(level->difficultyType) + 1);
    byDifficulty[level->difficultyType].push_back(level);
  }
  return byDifficulty;
}

void LevelDataSet::OnLoadFinished() {
  for (const auto& step : storyList) {
    firstStoryByChapter.Enter(step.chapterId, step, Duplicates::FirstWins);
    if (step.storyType != LevelStoryData::epilogueType) endStoryByChapter.Enter(step.chapterId, step);
    if (step.storyType == LevelStoryData::battleType) storyByLevel.Enter(step.levelId, step);
  }
  for (const auto& level : levelInfoList) {
    if (level.difficultyType >= 0) levelsByChapter.Enter(level.groupId, level);
    if (level.difficultyType < 0) LogSystem::Error("{0} level {1}: negative difficultyType", table.asset, level.id);
  }
  wavesByGroup.EnterAll(levelBattleList, &LevelBattleData::battleGroup);
  for (const auto& row : chapterStarList)
    starsByChapter.Enter(ChapterDifficultyToID(row.groupId, row.difficultyType), row);
}

template <>
constexpr LookUps lookUpsOf<LevelDataSet> = [](LuaExports& exports) {
  Offer<&LevelDataSet::GetLevelInfo, &LevelDataSet::GetAllLevelInfoById, &LevelDataSet::GetLevelBattleInfo,
        &LevelDataSet::GetEnemyProperty, &LevelDataSet::GetBattleGroup, &LevelDataSet::GetFirstStory,
        &LevelDataSet::GetStoryData, &LevelDataSet::GetStoryDataByLevel, &LevelDataSet::GetPreStoryData,
        &LevelDataSet::GetNextStoryData, &LevelDataSet::GetChapterFirstStory, &LevelDataSet::GetChapterEndStory,
        &LevelDataSet::GetChapter, &LevelDataSet::GetNextChapter, By<int, int>(&LevelDataSet::GetChapterLevelList),
        By<int>(&LevelDataSet::GetChapterLevelList), &LevelDataSet::GetChapterStarData,
        &LevelDataSet::GetChapterStarDataById>(exports);
  exports.Export(typeName<LevelDataSet>).Members<&LevelDataSet::ChapterDifficultyToID>();
};
template struct TableLoader<LevelDataSet>;

}  // namespace vextor
