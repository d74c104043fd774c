#include "game/story/StoryExports.h"

#include "framework/script/WidgetExport.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptNames.h"
#include "game/player/MirrorExports.h"
#include "game/story/EnemyRecords.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryMessages.h"
#include "game/story/StoryNotices.h"
#include "game/story/StoryRequests.h"
#include "game/story/StoryTables.h"
#include "game/story/StoryWindowArgs.h"
#include "game/story/ui/ChapterWidgets.h"
#include "game/story/ui/StoryDialogWindow.h"

namespace vextor {
namespace {

/// The records of a reply, or of a list that holds nothing else.
template <class Record>
std::vector<Record> RecordsIn(const LuaTable& reply, std::string_view field) {
  const LuaValue records = reply.Get(field);
  return FromLua<std::vector<Record>>(records.IsNil() ? reply : records);
}

void ExportScenes(Client& client) {
  using Scenes = ServerSceneData;
  ExportRecord<ServerSceneData>(client, "sceneData");
  client.Export<ChapterStarReward>().Members<&ChapterStarReward::Get>();
  client.Export<Scenes>()
      .Function("InitDataFromServer",
                [](Scenes& scenes, const LuaTable& reply) {
                  scenes.InitDataFromServer(RecordsIn<SceneInfo>(reply, "scene_info"));
                })
      .Function("InitChapterDataFromServer",
                [](Scenes& scenes, const LuaTable& reply) {
                  scenes.InitChapterDataFromServer(RecordsIn<chapterstarboxinfo>(reply, "chapterstarboxinfo"));
                })
      .Members<&Scenes::RequireData, &Scenes::RequireChapterRewardData, &Scenes::UpdateScene,
               &Scenes::UpdateChapterStar, &Scenes::UpdateBoxState, &Scenes::FinishModState, &Scenes::LevelIsLock,
               &Scenes::LevelChallengeIsLock, &Scenes::LevelStarCount, &Scenes::BoxState, &Scenes::BoxIsReady,
               &Scenes::GetLastPassLevel, &Scenes::ChapterIsLock, &Scenes::GetChapterDiffculty,
               &Scenes::GetChapterLastLevel, &Scenes::InitStoryRecord, &Scenes::SaveStoryRecord, &Scenes::storyRecord,
               &Scenes::curLevelId, &Scenes::curTempRandomMap>()
      .Property("sceneMap", [](const Scenes& scenes) { return ById(scenes.Scenes(), &SceneInfo::config_id); })
      .Property("chapterstarMap",
                [](const Scenes& scenes) {
                  std::map<int, std::shared_ptr<ChapterStarReward>> rewards;
                  for (const auto& [key, reward] : scenes.ChapterRewards())
                    rewards[LevelDataSet::ChapterDifficultyToID(key.first, key.second)] =
                        std::make_shared<ChapterStarReward>(reward);
                  return rewards;
                })
      .Function("LevelIsFinish",
                [](Scenes& scenes, int level, std::optional<int> finishMod) {
                  return scenes.LevelIsFinish(level, finishMod.value_or(Scenes::normalFinish));
                })
      .Function("GetChapterReward", [](Scenes& scenes, int chapter, int difficulty) {
        const ChapterStarReward* reward = scenes.GetChapterReward(chapter, difficulty);
        return reward ? std::make_shared<ChapterStarReward>(*reward) : nullptr;
      });
}

/// A row, or its id; scripts have copies of rows, and a button outlasts them.
const LevelInfoData* LevelOf(const LuaValue& level) {
  if (level.IsNil()) return nullptr;
  return Table<LevelDataSet>().GetLevelInfo(level.Table() ? level.Table().Get("id").Or(0) : FromLua<int>(level));
}

/// The lists are side by side, and may end early.
void InitDifficulties(StoryMainComboBox& box, const std::vector<std::string>& titles, const std::vector<bool>& unlock,
                      const LuaValues& firstLevel, const std::vector<bool>& redDotList) {
  std::vector<StoryMainComboBox::Entry> entries;
  for (size_t i = 0; i < titles.size(); ++i) {
    entries.push_back({titles[i], i >= unlock.size() || unlock[i],
                       i < firstLevel.size() ? LevelOf(firstLevel[i]) : nullptr,
                       i < redDotList.size() && redDotList[i]});
  }
  box.Init(std::move(entries));
}

/// Those that only scripts place, and those that they may place too.
void ExportChapterWidgets(Client& client) {
  using Chapter = StoryChapterButton;
  ExportWidget<Chapter>(client)
      .Members<&Chapter::Init, &Chapter::PlayUnlock, &Chapter::ShowUnlockTip>()
      .Property("diff", [](const Chapter& chapter) { return chapter.ui.Page("difficulty"); })
      .Property(
          "isLock", [](const Chapter& chapter) { return chapter.ui.Page("type") == 1; },
          [](Chapter& chapter, bool locked) { chapter.ShowLock(locked); });
  ExportWidget<StoryChapterBox>(client).Members<&StoryChapterBox::Init>();
  ExportWidget<StoryLevelBox>(client).Members<&StoryLevelBox::Init>();
  ExportWidget<StoryLevelButton>(client).Function(
      "Init", [](StoryLevelButton& button, const LuaValue& level, StoryLevelButton::State state,
                 std::function<void(int)> select) { button.Init(LevelOf(level), state, std::move(select)); });
  ExportWidget<StoryMainComboBox>(client).Function("Init", InitDifficulties);
  ExportWidget<MapLevelButton>(client).Members<&MapLevelButton::Refresh, &MapLevelButton::SetUnLock>();
}

void ExportStoryRequests(Client& client) {
  ExportOnMirror<SendReqSceneBox, SendGetChapterStarBoxReward>(client);
  client.Export<ServerDataManager>().Function(
      "SendMsgEnterScene",
      [](ServerDataManager&, int level, LuaValue /*team*/, bool doubled, int64_t lender, int64_t hero, int slot) {
        SendMsgEnterScene(level, DoubledIf(doubled), {lender, hero, slot});
      });
}

std::map<int, EnemyGroup> EnemiesByBattle(const LevelDataSet& set) {
  std::map<int, EnemyGroup> battles;
  for (const auto& [id, waves] : GroupedBy(set.levelBattleList, &LevelBattleData::battleGroup))
    battles[id] = EnemyGroupOf(set.wavesByGroup.Find(id));
  return battles;
}

void ExportLevelTables(Client& client) {
  using Set = LevelDataSet;
  NameDictionaries(client, "LevelDataSet",
                   {{"chapterMap", "chapterList"},
                    {"storyMap", "storyList"},
                    {"levelInfoMap", "levelInfoList"},
                    {"levelBattleMap", "levelBattleList"},
                    {"enemyPropertyMap", "enemyPropertyList"},
                    {"chapterIdMap", "chapterStarList"}});
  const auto stepOf = [&client](std::string_view name, auto lookUp, int LevelStoryData::*column) {
    ExportDictionary(client, name, lookUp, &Set::storyList, column);
  };
  stepOf("levelStoryMap", &Set::GetStoryDataByLevel, &LevelStoryData::levelId);
  stepOf("chapterFirstStoryDict", &Set::GetChapterFirstStory, &LevelStoryData::chapterId);
  stepOf("chapterEndStoryDict", &Set::GetChapterEndStory, &LevelStoryData::chapterId);
  ExportDictionary<Set>(client, "chapterLevelList", [](const Set& set) {
    std::map<int, std::vector<std::vector<const LevelInfoData*>>> levels;
    for (const auto& level : set.levelInfoList) levels.emplace(level.groupId, set.GetChapterLevelList(level.groupId));
    return levels;
  });
  ExportDictionary(client, "storyDict", &StoryDataSet::GetStoryData, &StoryDataSet::storyList, &StoryData::dialogId);
  ExportDictionary<Set>(client, "chapterstarMap", [](const Set& set) {
    std::map<int, const ChapterStarData*> rows;
    for (const auto& row : set.chapterStarList)
      rows[Set::ChapterDifficultyToID(row.groupId, row.difficultyType)] = &row;
    return rows;
  });
  ExportDictionary<Set>(client, "battleGroupMap", EnemiesByBattle);
  ExportDictionary<Set>(client, "storyDict", [](const Set& set) {
    std::map<int, int> places;
    for (int place = 0; const LevelStoryData& step : set.storyList) places.emplace(step.id, place++);
    return places;
  });
  client.Export("LevelDataSet").Function("GetLevelInfo", [](const LuaTable& levels) {
    return levels.Get("levelInfoList");
  });
}

}  // namespace

void ExportStory(Client& client) {
  client.exports
      ->Records<DropExplainWindowArgs, LevelArgs, PassBoxShowWindowArgs, StoryDialogWindowArgs, StroyMainWindowArgs>();
  client.Export<StoryDialogWindow>().Base<SmartResWindow>().Members<&StoryDialogWindow::OnBattleStart>().Function(
      "OnBattleSkip", &StoryDialogWindow::OnSkip);
  ExportScenes(client);
  ExportOnMirror<ChapterBoxIsReady, ChapterRewardIsReady, NewChapterUnlock>(client);
  ExportStoryRequests(client);
  ExportChapterWidgets(client);
  ExportLevelTables(client);
}

}  // namespace vextor
