#include "game/story/SceneHandlers.h"

#include "framework/Client.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"
#include "game/bag/Rewards.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Verdicts.h"
#include "game/instance/InstanceMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/pvp/ServerPVPData.h"
#include "game/room/MultiTeamArgs.h"
#include "game/room/RoomMessages.h"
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

void OnGCEnterMultiInstanceRET(const GameMessage_GCEnterMultiInstanceRET& reply) {
  EnterHeroChoice({reply.instanceId, reply.levelInfoId, {}, reply.roomguid, reply.room_server_id}, reply.battlePlayers);
}

void OnReqSceneBoxRET(const GameMessage_GCReqSceneBoxRET& reply) {
  Mirror<ServerSceneData>().UpdateBoxState(reply.levelid);
  ShowAndAddReward(reply.rewards);
}

void OnChapterBoxInfoPushRET(const GameMessage_GCChapterBoxInfoPushRET& push) {
  Mirror<ServerSceneData>().UpdateChapterStar(push.boxes);
  NoticeCenter::Instance().SetUpdate();
}

}  // namespace

void AddSceneHandlers(Client& client) {
  client.On<GameMessage_GCEnterSceneRET>(OnGCEnterSceneRet);
  client.OnAnyResult<GameMessage_GCLeaveSceneRET>(OnLeaveSceneRET);
  client.On<GameMessage_GCReqSceneBoxRET>(OnReqSceneBoxRET, MessageDefine::OnReqSceneBoxRET);
  client.On<GameMessage_GCChapterBoxInfoPushRET>(OnChapterBoxInfoPushRET);
  client.On<GameMessage_GCGetChapterStarBoxRewardRET>([](auto& reply) { ShowAndAddReward(reply.rewards); },
                                                      MessageDefine::OnChapterBoxInfoPushRet);

  client.On<GameMessage_GCEnterMultiInstanceRET>(OnGCEnterMultiInstanceRET);
  client.On<GameMessage_RCUpdateSelectHeroInfoRET>([](auto& push) {
    PostEvent(MessageDefine::OnUpdateSelectHeroInfo, push);
    Mirror<ServerPVPData>().OnRCUpdateSelectHeroInfo(push);
  });
}

}  // namespace vextor
