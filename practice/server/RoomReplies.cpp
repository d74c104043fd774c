// What the client says to the room of its battle.
#include "game/battle/ControlMessages.h"
#include "game/room/RoomMessages.h"
#include "practice/server/LevelReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

/// Nothing is answered without a room.
template <Message Request>
void OnInRoom(PracticeServer& server, void (*answer)(RoomBattle&, const Request&)) {
  server.On<Request>([answer](Player& player, const Request& request) {
    if (RoomBattle* room = RoomBattle::Of(player)) answer(*room, request);
  });
}

template <Message Request>
void PassToLibrary(RoomBattle& room, const Request& request) {
  // RoomBattle::Run scales the library's clock by this speed, so the room must learn it as well as
  // the library.
  if constexpr (std::same_as<Request, GameBattle_ChangeTimeScale>) room.SetSpeed(request.timeScale);
  room.Tell(Request::messageId, Encode(request).value());
}

template <Message... Requests>
void PassAllToLibrary(PracticeServer& server) {
  (OnInRoom(server, PassToLibrary<Requests>), ...);
}

/// Giving up names no room. A client that has not signed in leaves its test battles so too.
GameMessage_RCLeaveRoomRET LeaveRoom(Session& session, const GameMessage_CRLeaveRoom& request) {
  Player* player = session.Playing();
  RoomBattle* room = player ? RoomBattle::Of(*player) : nullptr;
  // A battle that the client runs by itself touches no room here; only an active quit gives up the
  // level.
  if (request.isClientBattle) {
    if (player && request.isActiveQuit) GiveUpLevel(*player);
  } else if (room && request.roomguid == room->guid) {
    // Leaving by the room's guid closes it at once, while giving up comes with guid 0 and goes
    // through Surrender. Any other guid, such as that of an earlier room, changes nothing and is
    // only acknowledged.
    RoomBattle::Close(*player);
  } else if (room && request.isActiveQuit && request.roomguid == 0) {
    room->Surrender();
  }
  return {.roomguid = *request.roomguid};
}

void ReEnterRoom(Player& player, const GameMessage_CRReEnterRoom& request) {
  RoomBattle* room = RoomBattle::Of(player);
  // ReEnter sends the reply itself, ahead of anything about the fight, which is why this handler
  // returns nothing.
  if (room && room->guid == request.roomguid) return room->ReEnter();
  player.Send(GameMessage_RCReEnterRoomRET{.result = battleIsOver});
}

GameMessage_GCReplayReEnterRoomRET AnswerReturn(Player& player, const GameMessage_CGReplayReEnterRoom& request) {
  // Any reply but agreement closes the room for good.
  if (request.reply != Reply_ReEnterRoom_Agree) {
    RoomBattle::Close(player);
    return {};
  }
  RoomBattle* room = RoomBattle::Of(player);
  if (!room) return {.result = battleIsOver};
  // Marks the screen as empty, so that a ReEnter after this has the fight announced again instead
  // of merely resumed.
  room->ExpectFromCity();
  return {.reply = *request.reply, .roomserverid = room->serverId, .roomguid = room->guid, .roomtype = room->type};
}

}  // namespace

void AddRoomReplies(PracticeServer& server) {
  OnInRoom<GameMessage_CREnterRoom>(server, [](RoomBattle& room, const GameMessage_CREnterRoom& request) {
    // An entry meant for an earlier room must not start the fight in this one.
    if (request.roomguid == room.guid) room.Enter();
  });
  OnInRoom<GameMessage_CRLoadComplete>(server, [](RoomBattle& room, auto&) { room.Loaded(); });
  // Answered without a room too, hence not through OnInRoom.
  server.On<GameMessage_CRHeartBeat>([](Player& player, auto&) {
    if (RoomBattle* room = RoomBattle::Of(player)) room->HeardHeartBeat();
    return GameMessage_RCHeartBeatRET{};
  });
  // The room has no rules of its own for these, apart from the speed. Another such request needs
  // only its name in this list.
  PassAllToLibrary<GameBattle_SelectSkill, GameBattle_ChangeAI, GameBattle_GodBeastSkill, GameBattle_ChangeTimeScale,
                   GameBattle_JumpMovie, GameBattle_JumpAllMovie, GameBattle_ForceEndBattle, GameBattle_AutoUseItem,
                   GameBattle_SetFocus, GameBattle_SetAutoSkill>(server);
  // By session, because a client that has not signed in has no Player to hand over.
  server.OnSession<GameMessage_CRLeaveRoom>(LeaveRoom);
  server.On<GameMessage_CRReEnterRoom>(ReEnterRoom);
  server.On<GameMessage_CGReplayReEnterRoom>(AnswerReturn);
}

}  // namespace vextor::practice
