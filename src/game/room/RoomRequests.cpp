#include "game/room/RoomRequests.h"

#include "framework/GameEngine.h"
#include "framework/network/Unprompted.h"
#include "framework/windows/UIManager.h"
#include "game/common/Refusal.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

const ServerMyRoomData* OwnRoom() { return Mirror<ServerPreRoomList>().myRoom.get(); }

void TellRoom(int server, const Message auto& message) { Send(message, {.awaitReply = false, .roomServer = server}); }

}  // namespace

void SendMsgPreRoomEnter(int64_t room) {
  if (Refused(IsBattle(GameEngine::Instance().GetModType()) ? "TEAM_IN_BATTLE" : "")) return;
  Send(GameMessage_CGPreRoomEnter{.preroomid = room});
}

void SendMsgPreRoomCreate(int dataId, int lowestLevel, int highestLevel, int openness) {
  Send(GameMessage_CGPreRoomCreate{
      .preroomdataid = dataId, .lvllimitdown = lowestLevel, .lvllimitup = highestLevel, .openness = openness});
}

void SendMsgPreRoomReplyInvite(int64_t room, int reply, int64_t inviter, int dataId) {
  Mirror<ServerPreRoomList>().RemoveIntiveList(inviter);
  Send(
      GameMessage_CGPreRoomReplyInvite{.preroomid = room, .reply = reply, .inviter = inviter, .preroomdataid = dataId});
}

void SendMsgPreRoomReqPreRoomID() {
  const Unprompted byItself;
  Send(GameMessage_CGReqRoomInfo{});
}

void SendMsgPreRoomInvitePlayer(int64_t player) {
  if (const auto* room = OwnRoom()) {
    Send(GameMessage_CGPreRoomInvitePlayer{
        .preroomid = room->roomguid, .playerguid = player, .preroomdataid = room->roomid});
  }
}

void SendMsgPreRoomKickPlayer(int64_t player) {
  if (const auto* room = OwnRoom()) {
    Send(GameMessage_CGPreRoomKickPlayer{
        .preroomid = room->roomguid, .kickguid = player, .preroomdataid = room->roomid});
  }
}

void SendMsgPreRoomChangeMaster(int64_t player) {
  const auto* room = OwnRoom();
  if (Refused(room && room->isLeader() ? "" : "TEAM_MEMBER_UNABLE_CHANGE")) return;
  Send(GameMessage_CGPreRoomChangeMaster{.preroomid = room->roomguid, .targetguid = player});
}

void SendMsgPreRoomChangePreRoomType(int64_t room, int dataId, int lowestLevel, int highestLevel, int openness) {
  Send(GameMessage_CGPreRoomChangePreRoomType{.preroomid = room,
                                              .preroomdataid = dataId,
                                              .lvllimitdown = lowestLevel,
                                              .lvllimitup = highestLevel,
                                              .openness = openness});
}

void SendMsgPreRoomLeave(int64_t room) {
  if (!Refused(OwnRoom() ? "" : "TEAM_NO_EXISTENT")) Send(GameMessage_CGPreRoomLeave{.preroomid = room});
}

void SendEnterRoom(int64_t room, int server) {
  TellRoom(server, GameMessage_CREnterRoom{.playerguid = Mirror<ServerPlayerData>().guid(), .roomguid = room});
}

void SendReEnterRoom(int64_t room, int server) { TellRoom(server, GameMessage_CRReEnterRoom{.roomguid = room}); }

void ReturnToTeam() {
  Windows().OpenSingleEnforceWindow(EnforceWindowPage::PreRoomWindow);
  SendMsgPreRoomUpdate(false);
}

void SendMsgSelectBattleHero(int64_t hero, int slot, int64_t room, int server) {
  TellRoom(server, GameMessage_CRSelectBattleHero{.heroGuid = hero, .heroPos = slot, .roomGuid = room});
}

void SendMsgSelectBattleHero(const TeamInfo& team, int64_t room, int server) {
  TellRoom(server, GameMessage_CRSelectBattleHero{.roomGuid = room, .team_info = team});
}

void SendMsgSelectBattleHero(const std::vector<int64_t>& heroes, const std::vector<int>& slots, int64_t room,
                             int server) {
  TellRoom(server, GameMessage_CRSelectBattleHero{
                       .roomGuid = room, .isteamrefresh = true, .heroesguid = heroes, .poslist = slots});
}

}  // namespace vextor
