// What the heroes' biographies add to the client.
#include "framework/Client.h"
#include "framework/network/Answered.h"
#include "framework/network/Questions.h"
#include "game/battle/BattleManager.h"
#include "game/battle/Verdicts.h"
#include "game/biography/BiographyExports.h"
#include "game/biography/PlotRules.h"
#include "game/biography/PlotTeam.h"
#include "game/biography/ui/BiographyAchiveWindow.h"
#include "game/biography/ui/BiographyDialogWindow.h"
#include "game/biography/ui/BiographyListWindow.h"
#include "game/biography/ui/BiographyMapWindow.h"
#include "game/biography/ui/BiographyPopups.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RoomWay.h"
#include "game/story/LevelTables.h"
#include "game/team/TeamSetup.h"

namespace vextor {
namespace {

ServerBiographyList& Plots() { return Mirror<ServerBiographyList>(); }

void OnPlotInstanceStartRET(const GameMessage_GCPlotInstanceStartRET& reply) {
  Plots().StartBiography(reply.plotid, reply.difficulty);
  PostEvent(MessageDefine::OnPlotInstanceStartRet, PlotInstanceStartArgs{reply.plotid, reply.difficulty});
}

void OnPlotInstanceRestartStoryRET(const GameMessage_GCPlotInstanceRestartStoryRET& reply) {
  Plots().SetCur(reply.plotid);
  Plots().SyncCur(reply.current);
}

void OnPlotInstanceStoryRET(const GameMessage_GCPlotInstanceStoryRET& reply) {
  if (reply.result != 0) {
    ShowError(reply.result);
    return InvokeEvent(OnStepRefused);
  }
  const int plot = Answered<GameMessage_CGPlotInstanceStory>().plotid;
  if (const BiographyPtr story = Plots().GetBiographyData(plot)) {
    story->SyncHistory(reply.history);
    story->SyncCur(reply.current);
  }
  if (!reply.current.Has() && plot == Plots().curBiographyId) Plots().FinishCur();
  PostEvent(MessageDefine::OnPlotInstanceStoryRet);
}

void OnEnterPlotInstanceRET(const GameMessage_GCEnterPlotInstanceRET& reply) {
  if (!Table<LevelDataSet>().GetLevelInfo(reply.levelInfoId))
    return LogSystem::Error("no level {0}", reply.levelInfoId);
  if (Way().LeaveCity()) BattleManager::Instance().OnEnterPlotInstanceStoryRet(reply.levelInfoId);
}

void OnPlotInstanceFightResultRET(const GameMessage_GCPlotInstanceFightResultRET& reply) {
  if (reply.result != 0) return OnResultAnswered({}, reply.result);
  Plots().SyncCur(reply.current);
  OnResultAnswered(SceneEarnings(reply, BattleEndModType::Plot), 0);
}

}  // namespace

void AddBiography(Client& client) {
  client.Table<PlotDataSet>();

  client.Messages(PlotMessages());
  AskAgain<GameMessage_CGPlotInstanceInfo>(client);
  KeepPerRole<ServerBiographyList>(client);

  client.On<GameMessage_GCPlotInstanceInfoRET>([](auto& reply) { Plots().Load(reply.info); },
                                               MessageDefine::OnPlotInfoRet);
  client.On<GameMessage_GCPlotInstanceStartRET>(OnPlotInstanceStartRET);
  client.On<GameMessage_GCPlotInstanceRestartStoryRET>(OnPlotInstanceRestartStoryRET,
                                                       MessageDefine::OnPlotInstanceRestartStoryRet);
  client.OnAnyResult<GameMessage_GCPlotInstanceStoryRET>(OnPlotInstanceStoryRET);
  client.Name(OnStepRefused, "OnStepRefused");
  client.On<GameMessage_GCEnterPlotInstanceRET>(OnEnterPlotInstanceRET);
  client.OnAnyResult<GameMessage_GCPlotInstanceFightResultRET>(OnPlotInstanceFightResultRET);

  client.Page(WindowPage::BiographyListWindow, Make<BiographyListWindow>);
  client.Page(WindowPage::BiographyDialogWindow, Make<BiographyDialogWindow>);
  client.Page(WindowPage::BiographyMapWindow, Make<BiographyMapWindow>);
  client.Page(WindowPage::BiographyAchiveWindow, Make<BiographyAchiveWindow>);
  client.Popup(EnforceWindowPage::PlotWarningWindow, Make<PlotWarningWindow>);
  client.Popup(EnforceWindowPage::BiographyStartWindow, Make<BiographyStartWindow>);
  client.Popup(EnforceWindowPage::BiographyEndindWindow, Make<BiographyEndindWindow>);
  client.Component<BiographyMapPoint>();
  client.Component<BiographyMapLine>();

  client.Recipes<LevelTeams>()[SCENE_TYPE_PLOT] = SetUpPlotFight;

  ExportBiography(client);
}

}  // namespace vextor
