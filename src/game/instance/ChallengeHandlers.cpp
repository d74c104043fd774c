#include "game/instance/ChallengeHandlers.h"

#include "framework/Client.h"
#include "game/friend/ServerFriendList.h"
#include "game/instance/ChallengeInstanceDataManage.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RefusedResult.h"
#include "game/room/RoomWay.h"

namespace vextor {
namespace {

void OnGCEnterChallengeSceneRet(const GameMessage_GCEnterChallengeInstanceRET& reply) {
  if (const FriendPtr lender = Mirror<ServerFriendList>().GetFriend(reply.teamherodata->assistfriend))
    lender->info.lastassist = *reply.teamherodata->assisttime;
  Way().EnterBattle(reply.roomguid, reply.room_server_id);
}

void OnChallengeResult(const GameMessage_GCInstanceFightResultRET& verdict) {
  if (verdict.result == 0) return PostEvent(MessageDefine::Challenge_Result_Msg, verdict);
  LogSystem::Error("error_Msg {0} after a challenge", verdict.result);
  OnResultRefused(ModType::Battle_PVEInstance, verdict.result);
}

/// Tells the player, and whether there was anything to tell.
bool AwakeningRefused(int32_t result) {
  if (result == 0) return false;
  ShowError(result);
  LogSystem::Error("error_Msg {0} for an awakening instance", result);
  return true;
}

void OnAwakeInstanceInfo(const GameMessage_GCAwakeInstanceInfoRET& reply) {
  if (AwakeningRefused(reply.result)) return InvokeEvent(OnAwakeningsRefused);
  PostEvent(MessageDefine::Awake_Map_Msg, reply);
  ChallengeInstanceDataManage::Instance().RefreshMapTime(reply);
}

void RefreshAwakeBuyTime(const GameMessage_GCAwakeInstanceBuyTimeRET& reply) {
  LogSystem::Debug("RefreshAwakeBuyTime");
  if (AwakeningRefused(reply.result)) return;
  PostEvent(MessageDefine::Awake_Buy_Time_Msg, reply);
  ChallengeInstanceDataManage::Instance().RefreshBuyMapTime(reply);
}

}  // namespace

void AddChallengeHandlers(Client& client) {
  client.Manager<ChallengeInstanceDataManage>(Phase::InitOther);
  client.On<GameMessage_GCEnterChallengeInstanceRET>(OnGCEnterChallengeSceneRet);
  client.OnAnyResult<GameMessage_GCInstanceFightResultRET>(OnChallengeResult);
  client.Name(OnAwakeningsRefused, "OnAwakeningsRefused");
  client.OnAnyResult<GameMessage_GCAwakeInstanceInfoRET>(OnAwakeInstanceInfo);
  client.OnAnyResult<GameMessage_GCAwakeInstanceBuyTimeRET>(RefreshAwakeBuyTime);
}

}  // namespace vextor
