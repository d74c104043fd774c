#include "game/story/StoryExports.h"

#include "game/player/MirrorExports.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryMessages.h"
#include "game/story/StoryNotices.h"
#include "game/story/StoryRequests.h"
#include "game/story/StoryWindowArgs.h"
#include "game/story/ui/StoryDialogWindow.h"

namespace vextor {
namespace {

void ExportScenes(Client& client) {
  using Scenes = ServerSceneData;
  ExportRecord<ServerSceneData>(client, "sceneData");
  client.Export<ChapterStarReward>().Members<&ChapterStarReward::Get>();
  client.Export<Scenes>()
      .Members<&Scenes::RequireData, &Scenes::RequireChapterRewardData, &Scenes::InitDataFromServer,
               &Scenes::InitChapterDataFromServer, &Scenes::UpdateScene, &Scenes::UpdateChapterStar,
               &Scenes::UpdateBoxState, &Scenes::FinishModState, &Scenes::LevelIsLock, &Scenes::LevelChallengeIsLock,
               &Scenes::LevelStarCount, &Scenes::BoxState, &Scenes::BoxIsReady, &Scenes::GetLastPassLevel,
               &Scenes::ChapterIsLock, &Scenes::GetChapterDiffculty, &Scenes::GetChapterLastLevel,
               &Scenes::InitStoryRecord, &Scenes::SaveStoryRecord, &Scenes::storyRecord, &Scenes::curLevelId,
               &Scenes::curTempRandomMap>()
      .Function("LevelIsFinish",
                [](Scenes& scenes, int level, std::optional<int> finishMod) {
                  return scenes.LevelIsFinish(level, finishMod.value_or(Scenes::normalFinish));
                })
      .Function("GetChapterReward", [](Scenes& scenes, int chapter, int difficulty) {
        const ChapterStarReward* reward = scenes.GetChapterReward(chapter, difficulty);
        return reward ? std::make_shared<ChapterStarReward>(*reward) : nullptr;
      });
}

void ExportStoryRequests(Client& client) {
  ExportOnMirror<SendReqSceneBox, SendGetChapterStarBoxReward>(client);
  client.Export<ServerDataManager>().Function(
      "SendMsgEnterScene",
      [](ServerDataManager&, int level, LuaValue /*team*/, bool doubled, int64_t lender, int64_t hero, int slot) {
        SendMsgEnterScene(level, DoubledIf(doubled), {lender, hero, slot});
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
}

}  // namespace vextor
