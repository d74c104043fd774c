/*
 * Prepares the level tables for lookup and translates battle rows into the waves that scripts work
 * with, and back. Complete deals with a single row; OnLoadFinished goes through whole lists and
 * fills the indexes, without which the lookups by chapter, level or group find nothing. The
 * previous and next lookups count from a row's place in its list, so they depend on the order of
 * the rows.
 */
#include "game/story/LevelTables.h"

#include "engine/LogSystem.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"
#include "game/story/EnemyRecords.h"

namespace vextor {
namespace {

/// Where a wave's row tells who stands in a place.
struct PlaceColumns {
  int LevelBattleData::*unit;
  int LevelBattleData::*property;
};

// The index is the place in the wave, from 0 for hero_1 to 5 for hero_6. Reading and writing share
// this table, so an enemy returns to the columns it came from.
constexpr std::array<PlaceColumns, 6> placeColumns{{{&LevelBattleData::hero_1, &LevelBattleData::property_1},
                                                    {&LevelBattleData::hero_2, &LevelBattleData::property_2},
                                                    {&LevelBattleData::hero_3, &LevelBattleData::property_3},
                                                    {&LevelBattleData::hero_4, &LevelBattleData::property_4},
                                                    {&LevelBattleData::hero_5, &LevelBattleData::property_5},
                                                    {&LevelBattleData::hero_6, &LevelBattleData::property_6}}};

BattleEnemyWave WaveOf(const LevelBattleData& row) {
  const auto enemies = row.Enemies();
  return {row.id, row.battleGroup, {enemies.begin(), enemies.end()}};
}

void Take(LevelBattleData& row, const BattleEnemyWave& wave) {
  std::vector<BattleEnemyInfo> enemies = wave.enemyList;
  // A script may return a list of another length, and the loop below reads six. Four entries gain
  // two empty ones; of eight, the last two are dropped.
  enemies.resize(placeColumns.size());
  row.id = wave.id;
  row.battleGroup = wave.battleGroup;
  for (size_t i = 0; i < placeColumns.size(); ++i) {
    row.*placeColumns[i].unit = enemies[i].enemyId;
    row.*placeColumns[i].property = enemies[i].propertyId;
  }
}

std::vector<LevelBattleData> RowsOf(const EnemyGroup& group) {
  // The rows start from their defaults and Take doesn't touch the postion lists, so these stay
  // empty in rows made from a group.
  std::vector<LevelBattleData> rows(group.waveList.size());
  for (size_t i = 0; i < rows.size(); ++i) Take(rows[i], group.waveList[i]);
  return rows;
}

}  // namespace

EnemyGroup EnemyGroupOf(RowSpan<LevelBattleData> waves) {
  EnemyGroup group;
  for (const LevelBattleData* wave : waves) group.waveList.push_back(WaveOf(*wave));
  return group;
}

std::array<BattleEnemyInfo, 6> LevelBattleData::Enemies() const {
  std::array<BattleEnemyInfo, placeColumns.size()> enemies;
  for (size_t i = 0; i < placeColumns.size(); ++i)
    enemies[i] = {this->*placeColumns[i].unit, this->*placeColumns[i].property};
  return enemies;
}

void LevelInfoData::Complete() { LetScriptMend<"LevelInfoData.new">(*this); }

void LevelBattleData::Complete() {
  // Spares every row the conversion to a wave and back when there are no overrides.
  if (!Overrides::Any()) return;
  BattleEnemyWave wave = WaveOf(*this);
  if (LetScriptMend<"BattleEnemyWave.new">(wave)) Take(*this, wave);
}

// Equal indexes belong together: star2 and reward2 both land at index 1. The lists are assigned,
// not appended to, so a second call doesn't lengthen them.
void ChapterStarData::Complete() {
  starList = {star1, star2, star3};
  rewardList = {reward1, reward2, reward3};
}

RowSpan<LevelBattleData> LevelDataSet::GetBattleGroup(int battleGroup) const {
  // RowsOf goes along because scripts deal in an EnemyGroup while callers here expect rows.
  return Overridable<&LevelDataSet::GetBattleGroup>(battleGroup, wavesByGroup.Find(battleGroup), RowsOf);
}

const LevelStoryData* LevelDataSet::GetPreStoryData(int id) const {
  const auto* step = GetStoryData(id);
  // The first step asks for index -1 and relies on RowAt to answer it. Chapters aren't compared
  // here, so a caller that must stay within one checks for itself, as StepToResume does.
  return step ? RowAt(storyList, step - storyList.data() - 1) : nullptr;
}

const LevelStoryData* LevelDataSet::GetNextStoryData(int id) const {
  const auto* step = GetStoryData(id);
  const auto* next = step ? RowAt(storyList, step - storyList.data() + 1) : nullptr;
  // Chapter 0 is looked for in the current step only: going from 0 to 4 gives the next row, going
  // from 4 to 0 gives null.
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
    // Levels of difficulty 0 and 2 make three lists, the middle one empty. OnLoadFinished admits
    // only 0 to 9 to the groups, which keeps the index from being negative and the lists to ten at
    // most.
    if (level->difficultyType >= std::ssize(byDifficulty)) byDifficulty.resize(size_t(level->difficultyType) + 1);
    byDifficulty[level->difficultyType].push_back(level);
  }
  return byDifficulty;
}

void LevelDataSet::OnLoadFinished() {
  for (const auto& step : storyList) {
    // Steps are entered in story order, so keeping the first gives the chapter's opening step.
    firstStoryByChapter.Enter(step.chapterId, step, Duplicates::FirstWins);
    if (step.storyType != LevelStoryData::epilogueType) endStoryByChapter.Enter(step.chapterId, step);
    if (step.storyType == LevelStoryData::battleType) storyByLevel.Enter(step.levelId, step);
  }
  for (const auto& level : levelInfoList) {
    constexpr int difficulties = 10;  // ChapterDifficultyToID leaves them one digit
    const bool known = level.difficultyType >= 0 && level.difficultyType < difficulties;
    // A level with a difficulty out of range is reported and left out of its chapter's group, but
    // GetLevelInfo still finds it by id.
    if (known) levelsByChapter.Enter(level.groupId, level);
    if (!known) LogSystem::Error("{0} level {1}: no difficultyType: {2}", table.asset, level.id, level.difficultyType);
  }
  for (const auto& [id, rows] : GroupedBy(levelBattleList, &LevelBattleData::battleGroup)) {
    const RowSpan<LevelBattleData> waves = rows;
    // Here a script sees a whole group, where LevelBattleData::Complete shows it one wave. What it
    // changes reaches wavesByGroup, while levelBattleList keeps its own rows.
    for (const auto* wave : Mended<"BattleEnemyGroup.new">(waves, EnemyGroupOf, RowsOf)) wavesByGroup.Enter(id, *wave);
  }
  for (const auto& row : chapterStarList)
    starsByChapter.Enter(ChapterDifficultyToID(row.groupId, row.difficultyType), row);
}

template <>
constexpr LookUps lookUpsOf<LevelDataSet> = [](LuaExports& exports) {
  Offer<&LevelDataSet::GetLevelInfo, &LevelDataSet::GetAllLevelInfoById, &LevelDataSet::GetLevelBattleInfo,
        &LevelDataSet::GetEnemyProperty, &LevelDataSet::GetFirstStory, &LevelDataSet::GetStoryData,
        &LevelDataSet::GetStoryDataByLevel, &LevelDataSet::GetPreStoryData, &LevelDataSet::GetNextStoryData,
        &LevelDataSet::GetChapterFirstStory, &LevelDataSet::GetChapterEndStory, &LevelDataSet::GetChapter,
        &LevelDataSet::GetNextChapter, &LevelDataSet::GetChapterStarData, &LevelDataSet::GetChapterStarDataById>(
      exports);
  exports.Export(typeName<LevelDataSet>)
      .Members<&LevelDataSet::ChapterDifficultyToID>()
      .Function("GetChapterLevelList",
                [](const LuaTable& /*self*/, int chapter, int difficulty) {
                  // Taking all the lists tells two cases apart that the C++ overload with a
                  // difficulty answers alike. With three lists, difficulty 1 may yield an empty
                  // list, but 3 yields no value.
                  const auto lists = Table<LevelDataSet>().GetChapterLevelList(chapter);
                  const bool known = difficulty >= 0 && difficulty < std::ssize(lists);
                  return known ? std::optional(lists[difficulty]) : std::nullopt;
                })
      .Function("GetBattleGroup", [](const LuaTable& /*self*/, int id) {
        const auto waves = Table<LevelDataSet>().GetBattleGroup(id);
        // A group without waves gives scripts no value instead of an empty EnemyGroup.
        return waves.empty() ? std::nullopt : std::optional(EnemyGroupOf(waves));
      });
  // By<int> picks the overload that takes only a chapter, since the bare name would be ambiguous.
  OfferIfAny<By<int>(&LevelDataSet::GetChapterLevelList)>(exports);
};
template struct TableLoader<LevelDataSet>;

}  // namespace vextor
