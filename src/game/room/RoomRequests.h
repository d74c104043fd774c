// The requests about team rooms, which go to the game server, and those to the server of a battle's room.
#pragma once

#include "framework/network/Send.h"
#include "game/room/MultiTeamArgs.h"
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

inline void SendMsgPreRoomReqPreRoomID() { Send(GameMessage_CGReqRoomInfo{}); }
inline void SendMsgPreRoomUpdate(bool ready) { Send(GameMessage_CGPreRoomUpdate{.ready = ready}); }
inline void SendMsgPreRoomEnterGameCancel() { Send(GameMessage_CGPreRoomEnterGameCancel{}); }
inline void SendReplayReEnterRoom(int reply) { Send(GameMessage_CGReplayReEnterRoom{.reply = reply}); }

// The room of a battle. Nobody is called away from another battle, or from the shooter: the city asks those players
// whether they return to their room, as it shows.

/// Joins a room that the game server has granted. Its server goes on with the battle or the choice of heroes.
void SendEnterRoom(int64_t room, int server);

/// The same after setting the page aside for the return and closing all windows.
void EnterBattle(int64_t room, int server);

/// On a page where heroes are chosen for a room. It has no way out of its own.
bool ChoosesHeroes();

/// On a page of the city with a way on: neither in a battle or the shooter, nor on the way. Else invitations wait.
bool FreeInCity();

/// For the return from a battle that begins later. The city needs it not.
void SetPageAside();

/// Asks a room's server to take the player back.
void SendReEnterRoom(int64_t room, int server);

/// Opens the team's window, with news of it.
void ReturnToTeam();

/// For whoever does not get into a battle, or back into it: leads to the page where they were, or to the city. It does
/// nothing for a player who is free anyway. Tells whether it has led back.
bool LeaveRoom();

/// Enters the room, and opens the page on which these players choose their heroes together.
void EnterHeroChoice(MultiTeamArgs choice, const std::vector<BattlePlayerInfo>& players);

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
