// What team rooms add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/room/PreRoomMessages.h"
#include "game/room/RoomMessages.h"

namespace vextor {

void AddRoom(Client& client) {
  client.Messages(RoomMessages());
  client.Messages(PreRoomMessages());
}

}  // namespace vextor
