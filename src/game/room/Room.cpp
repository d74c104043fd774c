// What team rooms add to the client.
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/Game.h"
#include "game/player/ServerDataManager.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomExports.h"
#include "game/room/RoomMessages.h"
#include "game/room/RoomRequests.h"
#include "game/room/RoomTables.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

void ReturnToTeam() {
  Windows().OpenEnforceWindow(EnforceWindowPage::PreRoomWindow);
  SendMsgPreRoomUpdate(false);
}

/// Offers the way back to the battle or the team that the player still belongs to.
void OnPreRoomReqPreRoomIDRET(const GameMessage_GCReqRoomInfoRET& reply) {
  if (reply.roomguid >= 1) {
    Windows().ShowWarningByIndex(
        reply.roomtype == ROOMTYPE_PVESECRETAREA ? "RECONNECT_SECRETAREA" : "RECONNECT_BATTLE",
        [] { SendReplayReEnterRoom(Reply_ReEnterRoom_Agree); },
        [] { SendReplayReEnterRoom(Reply_ReEnterRoom_Reject); });
  } else if (reply.preroomid < 1) {
    Mirror().preRoomList->myRoom.reset();
  } else if (Mirror().preRoomList->myRoom) {
    ReturnToTeam();
  } else {
    Windows().ShowWarningByIndex("TEAM_RETURN", ReturnToTeam, SendMsgPreRoomEnterGameCancel);
  }
}

/// The game server names the room that the player was in; its server is asked to take them back.
void OnGCReplayReEnterRoomRET(const GameMessage_GCReplayReEnterRoomRET& reply) {
  if (reply.roomserverid < 1 || reply.roomguid < 1) return;
  Send(GameMessage_CRReEnterRoom{.roomguid = reply.roomguid}, {.awaitReply = false, .roomServer = reply.roomserverid});
}

void OnRCReEnterRoomRET(const GameMessage_RCReEnterRoomRET& reply) {
  if (reply.result == 0) return;
  ShowError(reply.result);
  if (GameEngine& engine = GameEngine::Instance(); IsBattle(engine.GetModType())) engine.BattleFinish();
}

}  // namespace

void AddRoom(Client& client) {
  client.Table<TeamDataSet>();

  client.Messages(RoomMessages());
  client.Messages(PreRoomMessages());
  client.OnAnyResult<GameMessage_RCHeartBeatRET>([] { PostEvent(MessageDefine::OnRoomHeartBeat); });
  client.On<GameMessage_GCReqRoomInfoRET>(OnPreRoomReqPreRoomIDRET);
  client.On<GameMessage_GCReplayReEnterRoomRET>(OnGCReplayReEnterRoomRET);
  client.OnAnyResult<GameMessage_RCReEnterRoomRET>(OnRCReEnterRoomRET);

  ExportRoom(client);
}

}  // namespace vextor
