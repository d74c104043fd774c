#include "game/story/SceneHandlers.h"

#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/Verdicts.h"
#include "game/story/StoryMessages.h"

namespace vextor {
namespace {

void OnGCEnterSceneRet(const GameMessage_GCEnterSceneRET& reply) {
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

}  // namespace

void AddSceneHandlers(Client& client) {
  client.On<GameMessage_GCEnterSceneRET>(OnGCEnterSceneRet);
  client.OnAnyResult<GameMessage_GCLeaveSceneRET>(OnLeaveSceneRET);
}

}  // namespace vextor
