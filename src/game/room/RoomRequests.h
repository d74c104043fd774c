// The requests about team rooms, which go to the game server, and those to the server of a battle's room.
#pragma once

#include "framework/network/Send.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomMessages.h"

namespace vextor {

// Finding a team room. `dataId` is a TeamRoomTableData row.

/// All rooms, those of an instance, or those of one difficulty of it.
struct RoomFilter {
  template <class Request>
  Request In() const {
    Request request{.preroomtype = roomType};
    if (instanceId) request.instanceid = *instanceId;
    if (dataId) request.preroomdataid = *dataId;
    return request;
  }

  int roomType = PreRoom_Type_ALL;
  std::optional<int> instanceId, dataId;
};

inline void SendMsgPreRoomInfo(const RoomFilter& filter = {}) { Send(filter.In<GameMessage_CGPreRoomInfo>()); }
inline void SendMsgPreRoomOneKeyEnter(const RoomFilter& filter = {}) {
  Send(filter.In<GameMessage_CGPreRoomOneKeyEnter>());
}
void SendMsgPreRoomEnter(int64_t room);  ///< refused during a battle
void SendMsgPreRoomCreate(int dataId, int lowestLevel, int highestLevel, int openness);
void SendMsgPreRoomReplyInvite(int64_t room, int reply, int64_t inviter, int dataId);

// In the player's own team room. Without one, those that name no room send nothing.

void SendMsgPreRoomInvitePlayer(int64_t player);
void SendMsgPreRoomKickPlayer(int64_t player);
void SendMsgPreRoomChangeMaster(int64_t player);  ///< refused unless the player leads it
void SendMsgPreRoomChangePreRoomType(int64_t room, int dataId, int lowestLevel, int highestLevel, int openness);
void SendMsgPreRoomLeave(int64_t room);  ///< refused without one
inline void SendMsgPreRoomReady(int64_t room, bool ready) {
  Send(GameMessage_CGPreRoomReady{.ready = ready, .preroomid = room});
}
inline void SendMsgPreRoomStart(int64_t room) { Send(GameMessage_CGPreRoomStart{.preroomid = room}); }
inline void SendMsgPreRoomOneMoreTime() { Send(GameMessage_CGPreRoomOneMoreTime{}); }

// Coming back after a start or a reconnection.

void SendMsgPreRoomReqPreRoomID();  ///< asks by itself whether there is a team or a battle
inline void SendMsgPreRoomUpdate(bool ready) { Send(GameMessage_CGPreRoomUpdate{.ready = ready}); }
inline void SendMsgPreRoomEnterGameCancel() { Send(GameMessage_CGPreRoomEnterGameCancel{}); }
inline void SendReplayReEnterRoom(int reply) { Send(GameMessage_CGReplayReEnterRoom{.reply = reply}); }

/// Opens the team's window, with news of it.
void ReturnToTeam();

// To the server of a battle's room. RoomWay sends the first two.

void SendEnterRoom(int64_t room, int server);
void SendReEnterRoom(int64_t room, int server);

// One slot, the whole team, or several slots. No reply is awaited: the room tells everybody how the choice stands.
void SendMsgSelectBattleHero(int64_t hero, int slot, int64_t room, int server);
void SendMsgSelectBattleHero(const TeamInfo& team, int64_t room, int server);
void SendMsgSelectBattleHero(const std::vector<int64_t>& heroes, const std::vector<int>& slots, int64_t room,
                             int server);

inline void SendMsgSelectBattleHeroReady(int server) {
  Send(GameMessage_CRSelectBattleHeroReady{.dummy = 0}, {.roomServer = server});
}
inline void SendMsgCancelSelectHeroReady(int server) {
  Send(GameMessage_CRCancelSelectHeroReady{.dummy = 0}, {.roomServer = server});
}

}  // namespace vextor
