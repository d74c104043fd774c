#include "game/story/SceneHandlers.h"

#include "framework/Client.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"
#include "game/bag/Rewards.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Verdicts.h"
#include "game/friend/ServerFriendList.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/ServerPVPData.h"
#include "game/room/MultiTeamArgs.h"
#include "game/room/RoomMessages.h"
#include "game/room/RefusedResult.h"
#include "game/room/RoomRequests.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/story/StoryMessages.h"

namespace vextor {
namespace {

void OnGCEnterSceneRet(const GameMessage_GCEnterSceneRET& reply) {
  if (!Table<LevelDataSet>().GetLevelInfo(reply.config_id)) return LogSystem::Error("no level {0}", reply.config_id);
  Windows().BackupPage();
  Windows().ClearAllUI();
  BattleManager::Instance().OnEnterSceneRet(reply);
}

void OnLeaveSceneRET(const GameMessage_GCLeaveSceneRET& reply) {
  BattleRoom* room = BattleRoom::Find();
  if (!room) return;
  room->bSendLeaveScene = false;
  if (reply.result != 0 || !reply.sceneinfo.Has()) return BattleManager::Instance().AbandonWithoutResult(reply.result);

  BattleEndArg outcome = SceneEarnings(reply, BattleEndModType::Normal, room->isWin);
  outcome.sceneInfo = *reply.sceneinfo;
  outcome.levelId = reply.sceneinfo->config_id;
  outcome.levelStarList = reply.star_conditions;
  OnBattleEndResult(std::move(outcome));
}

void OnGCEnterChallengeSceneRet(const GameMessage_GCEnterChallengeInstanceRET& reply) {
  constexpr int awakening = 3;
  if (const FriendPtr lender = Mirror().friendList->GetFriend(reply.teamherodata->assistfriend))
    lender->info.lastassist = *reply.teamherodata->assisttime;
  const auto* instance = Table<ChallengeInstanceDataSet>().GetData(reply.instanceId);
  Windows().BackupPage();
  Windows().backuPageWindows =
      instance && instance->instancetype == awakening ? WindowPage::AwakeWindow : WindowPage::ChallengeInstanceWindow;
  SendEnterRoom(reply.roomguid, reply.room_server_id);
}

void OnGCEnterMultiInstanceRET(const GameMessage_GCEnterMultiInstanceRET& reply) {
  SendEnterRoom(reply.roomguid, reply.room_server_id);
  MultiTeamArgs choice{reply.instanceId, reply.levelInfoId, {}, reply.roomguid, reply.room_server_id};
  for (const BattlePlayerInfo& player : reply.battlePlayers) {
    if (player.guid > 0) choice.fighters.push_back(player.guid);
  }
  Windows().CloseAllEnforceWindow();
  Windows().GoToPage(WindowPage::MultiPVETeamSelectionWindow, choice);
}

void OnReqSceneBoxRET(const GameMessage_GCReqSceneBoxRET& reply) {
  Mirror().sceneData->UpdateBoxState(reply.levelid);
  ShowAndAddReward(reply.rewards);
}

void OnChapterBoxInfoPushRET(const GameMessage_GCChapterBoxInfoPushRET& push) {
  Mirror().sceneData->UpdateChapterStar(push.boxes);
  NoticeCenter::Instance().SetUpdate();
}

void OnChallengeResult(const GameMessage_GCInstanceFightResultRET& verdict) {
  if (verdict.result == 0) return PostEvent(MessageDefine::Challenge_Result_Msg, verdict);
  LogSystem::Error("error_Msg ");
  OnResultRefused(verdict.result);
}

template <MessageDefine event, class Reply>
void PassOnAwakening(const Reply& reply) {
  if (reply.result == 0) return PostEvent(event, reply);
  ShowError(reply.result);
  LogSystem::Error("error_Msg ");
}

void RefreshAwakeBuyTime(const GameMessage_GCAwakeInstanceBuyTimeRET& reply) {
  LogSystem::Debug("RefreshAwakeBuyTime");
  PassOnAwakening<MessageDefine::Awake_Buy_Time_Msg>(reply);
}

}  // namespace

void AddSceneHandlers(Client& client) {
  client.On<GameMessage_GCEnterSceneRET>(OnGCEnterSceneRet);
  client.OnAnyResult<GameMessage_GCLeaveSceneRET>(OnLeaveSceneRET);
  client.On<GameMessage_GCReqSceneBoxRET>(OnReqSceneBoxRET, MessageDefine::OnReqSceneBoxRET);
  client.On<GameMessage_GCChapterBoxInfoPushRET>(OnChapterBoxInfoPushRET);
  client.On<GameMessage_GCGetChapterStarBoxRewardRET>([](auto& reply) { ShowAndAddReward(reply.rewards); },
                                                      MessageDefine::OnChapterBoxInfoPushRet);

  client.On<GameMessage_GCEnterChallengeInstanceRET>(OnGCEnterChallengeSceneRet);
  client.On<GameMessage_GCEnterMultiInstanceRET>(OnGCEnterMultiInstanceRET);
  client.On<GameMessage_RCUpdateSelectHeroInfoRET>([](auto& push) {
    PostEvent(MessageDefine::OnUpdateSelectHeroInfo, push);
    Mirror().PvpData->OnRCUpdateSelectHeroInfo(push);
  });
  client.OnAnyResult<GameMessage_GCInstanceFightResultRET>(OnChallengeResult);
  client.OnAnyResult<GameMessage_GCAwakeInstanceInfoRET>(
      [](auto& reply) { PassOnAwakening<MessageDefine::Awake_Map_Msg>(reply); });
  client.OnAnyResult<GameMessage_GCAwakeInstanceBuyTimeRET>(RefreshAwakeBuyTime);
}

}  // namespace vextor
