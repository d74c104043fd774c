#include "game/story/StoryExports.h"

#include "framework/tables/ScriptTables.h"
#include "game/player/MirrorExports.h"
#include "game/player/UnlockTables.h"
#include "game/room/RoomTables.h"
#include "game/story/InstanceChecks.h"
#include "game/story/LevelTables.h"
#include "game/story/PlotTables.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryEvents.h"
#include "game/story/StoryNotices.h"
#include "game/story/StoryRequests.h"

namespace vextor {
namespace {

void ExportScenes(Client& client) {
  using Scenes = ServerSceneData;
  client.Export<ServerDataManager>().Members<&ServerDataManager::sceneData>();
  client.Export<ChapterStarReward>().Members<&ChapterStarReward::Get>();
  client.Export<Scenes>()
      .Members<&Scenes::InitDataFromServer, &Scenes::InitChapterDataFromServer, &Scenes::UpdateScene,
               &Scenes::UpdateChapterStar, &Scenes::UpdateBoxState, &Scenes::FinishModState, &Scenes::LevelIsLock,
               &Scenes::LevelChallengeIsLock, &Scenes::LevelStarCount, &Scenes::BoxState, &Scenes::BoxIsReady,
               &Scenes::GetLastPassLevel, &Scenes::ChapterIsLock, &Scenes::GetChapterDiffculty,
               &Scenes::GetChapterLastLevel, &Scenes::InitStoryRecord, &Scenes::SaveStoryRecord, &Scenes::storyRecord,
               &Scenes::curLevelId, &Scenes::curTempRandomMap>()
      .Function("LevelIsFinish",
                [](Scenes& scenes, int level, std::optional<int> finishMod) {
                  return scenes.LevelIsFinish(level, finishMod.value_or(Scenes::normalFinish));
                })
      .Function("GetChapterReward", [](Scenes& scenes, int chapter, int difficulty) {
        const ChapterStarReward* reward = scenes.GetChapterReward(chapter, difficulty);
        return reward ? std::make_shared<ChapterStarReward>(*reward) : nullptr;
      });
}

/// The three kinds of row are all tables to a script; their columns tell them apart.
bool CheckRowUnlock(ServerDataManager&, LuaTable row, bool show) {
  if (!row) return false;
  const LockWarning warning = WarningIf(show);
  if (!row.Get("unlocklv").IsNil()) return CheckInstanceUnlock(FromLua<InstanceUnlockTableData>(row), warning);
  if (!row.Get("instanceid").IsNil()) return CheckInstanceUnlock(FromLua<TeamRoomTableData>(row), warning);
  return CheckInstanceUnlock(FromLua<TeamIndexTableData>(row), warning);
}

void ExportInstanceChecks(Client& client) {
  ExportOnMirror<ChapterBoxIsReady, ChapterRewardIsReady, NewChapterUnlock>(client);
  client.Export<ServerDataManager>()
      .Function("CheckInstanceUnlock", CheckRowUnlock)
      .Function("CheckInstanceFinish", [](ServerDataManager&, const TeamIndexTableData& instance,
                                          bool show) { return CheckInstanceFinish(instance, WarningIf(show)); })
      .Function("CheckInstanceUnlockByOddeven",
                [](ServerDataManager&, const TeamIndexTableData& instance, bool show, bool nameTheDays) {
                  const DayWarning shown = nameTheDays ? DayWarning::NameTheDays : DayWarning::Closed;
                  return CheckInstanceUnlockByOddeven(instance, show ? shown : DayWarning::Silent);
                });
}

void ExportStoryRequests(Client& client) {
  static constexpr auto doubledIf = [](bool doubled) { return doubled ? StaminaCost::Double : StaminaCost::Single; };
  ExportOnMirror<SendReqSceneBox, SendGetChapterStarBoxReward, SendReqAwakeInstanceInfo, SendReqAwakeInstanceBuyTime,
                 SendMsgAskWatchPosition, SendOpenActivityInstanceExp>(client);
  client.Export<ServerDataManager>()
      .Function(
          "SendMsgEnterScene",
          [](ServerDataManager&, int level, LuaValue /*team*/, bool doubled, int64_t lender, int64_t hero, int slot) {
            SendMsgEnterScene(level, doubledIf(doubled), {lender, hero, slot});
          })
      .Function("SendMsgEnterChallengeScene",
                [](ServerDataManager&, int instance, int level, LuaValue /*team*/, int64_t lender, int64_t hero,
                   int slot, bool doubled) {
                  SendMsgEnterChallengeScene(instance, level, doubledIf(doubled), {lender, hero, slot});
                })
      .Function("SendMsgEnterActivityInstance", [](ServerDataManager&, int instance, int level, LuaValue /*team*/,
                                                   int sceneType, std::optional<std::vector<int64_t>> onlookers) {
        SendMsgEnterActivityInstance(instance, level, sceneType, onlookers);
      });
}

}  // namespace

void ExportStory(Client& client) {
  client.Export("PlotDataSet").Members<&PlotDataSet::OrderByAsc>();
  client.exports->Records<LevelArgs, StoryDialogWindowArgs, PlotInstanceStartArgs, SearchGodsBothLevelEventArg,
                          IntelligenceWndArgs>();
  ExportScenes(client);
  ExportInstanceChecks(client);
  ExportStoryRequests(client);
}

}  // namespace vextor
