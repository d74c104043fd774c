// What story levels and instances add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/tables/ScriptTables.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/story/InstanceMessages.h"
#include "game/story/InstanceTables.h"
#include "game/story/LevelTables.h"
#include "game/story/PlotMessages.h"
#include "game/story/PlotTables.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryMessages.h"
#include "game/story/StoryNotices.h"
#include "game/story/StoryTables.h"

namespace vextor {

void AddStory(Client& client) {
  client.Table<LevelDataSet>();
  client.Table<StoryDataSet>();
  client.Table<PlotDataSet>();
  client.Table<ChallengeInstanceDataSet>();
  client.Table<SearchGodsDataSet>();

  client.Messages(StoryMessages());
  client.Messages(InstanceMessages());
  client.Messages(PlotMessages());

  OnFetched<GameMessage_GCFetchSceneRET>(client, ServerDataType::SceneData,
                                         [](auto& reply) { Mirror().sceneData->InitDataFromServer(reply.scene_info); });
  OnFetched<GameMessage_GCFetchChapterRET>(client, ServerDataType::ChapterData, [](auto& reply) {
    Mirror().sceneData->InitChapterDataFromServer(reply.chapterstarboxinfo);
  });

  AddStoryNotices(client);

  ExportLookUps<&PlotDataSet::GetPlotMainDataTable, &PlotDataSet::GetPlotMainDataTableByHero,
                &PlotDataSet::GetPlotPointDisplayDataTable, &PlotDataSet::GetPointList,
                &PlotDataSet::GetPlotStoryInfoDataTable, &PlotDataSet::GetPlotPointConectDataTable,
                &PlotDataSet::GetPlotUIConfigConectDataTable, &PlotDataSet::GetAchievesList,
                &PlotDataSet::GetAchivesData, &LevelDataSet::GetBattleGroup>(client);
  client.Export("PlotDataSet").Members<&PlotDataSet::OrderByAsc>();
  client.Export<LevelArgs>();
  client.Export<ServerDataManager>().Members<&ServerDataManager::sceneData>();
  client.Export<ServerSceneData>()
      .Members<&ServerSceneData::LevelIsFinish, &ServerSceneData::FinishModState, &ServerSceneData::LevelIsLock,
               &ServerSceneData::LevelChallengeIsLock, &ServerSceneData::LevelStarCount, &ServerSceneData::BoxState,
               &ServerSceneData::BoxIsReady, &ServerSceneData::GetLastPassLevel, &ServerSceneData::ChapterIsLock,
               &ServerSceneData::GetChapterDiffculty, &ServerSceneData::GetChapterLastLevel,
               &ServerSceneData::InitStoryRecord, &ServerSceneData::SaveStoryRecord, &ServerSceneData::storyRecord,
               &ServerSceneData::curLevelId>();
}

}  // namespace vextor
