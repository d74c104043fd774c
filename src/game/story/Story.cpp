// What the story adds to the client.
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/account/FetchChain.h"
#include "game/common/ParamJump.h"
#include "game/story/LevelTables.h"
#include "game/story/SceneHandlers.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryExports.h"
#include "game/story/StoryMessages.h"
#include "game/story/StoryNotices.h"
#include "game/story/StoryTables.h"
#include "game/story/StoryWindowArgs.h"
#include "game/story/ui/ChapterPopups.h"
#include "game/story/ui/ChapterWidgets.h"
#include "game/story/ui/StoryDialogWindow.h"
#include "game/story/ui/StoryMainWindow.h"

namespace vextor {
namespace {

void ToStory(const Jump& jump) {
  constexpr int idsPerChapter = 100;
  const int level = jump.Number().value_or(0);
  if (level >= 1 && Mirror<ServerSceneData>().LevelIsLock(level) != LevelLock::Open)
    return Windows().ShowPopWarningByIndex("FRONT_STAGE_LOCK");
  Windows().GoToPage(WindowPage::StoryMainWindow,
                     level >= 1 ? StroyMainWindowArgs{level / idsPerChapter} : EventArgs());
}

}  // namespace

void AddStory(Client& client) {
  client.Table<LevelDataSet>();
  client.Table<StoryDataSet>();

  client.Messages(StoryMessages());
  KeepInMirror<ServerSceneData>(client);

  OnFetched<GameMessage_GCFetchSceneRET>(client, ServerDataType::SceneData, Require<ServerSceneData>, [](auto& reply) {
    Mirror<ServerSceneData>().InitDataFromServer(reply.scene_info);
  });
  OnFetched<GameMessage_GCFetchChapterRET>(
      client, ServerDataType::ChapterData, [] { Mirror<ServerSceneData>().RequireChapterRewardData(); },
      [](auto& reply) { Mirror<ServerSceneData>().InitChapterDataFromServer(reply.chapterstarboxinfo); });

  AddSceneHandlers(client);

  client.Name(OnStoryMoment, "OnStoryMoment");
  client.Name(OnStoryMomentOver, "OnStoryMomentOver");
  client.Name(OnWriteDanmu, "OnWriteDanmu");
  client.Name(OnMoviePlaying, "OnMoviePlaying");

  client.Page(WindowPage::StoryMainWindow, Make<StoryMainWindow>);
  client.Page(WindowPage::StoryDialogWindow, Make<StoryDialogWindow>);
  client.Popup(EnforceWindowPage::DropExplainWindow, Make<DropExplainWindow>);
  client.Popup(EnforceWindowPage::PassBoxShowWindow, Make<PassBoxShowWindow>);
  client.Component<StoryChapterButton>();
  client.Component<StoryLevelButton>();
  client.Component<StoryChapterBox>();
  client.Component<StoryLevelBox>();
  client.Component<StoryMainComboBox>();
  client.Component<LevelStar>();
  client.Component<ChapterButton>();
  client.Component<MapLevelButton>();
  AddJumps(client, {{"Play", "Story", ToStory}});
  AddStoryNotices(client);

  ExportStory(client);
}

}  // namespace vextor
