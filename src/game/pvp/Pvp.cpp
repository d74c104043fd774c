// What real-time battles add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpMessages.h"

namespace vextor {

void AddPvp(Client& client) {
  client.Messages(PvpMessages());
  client.Messages(DuelMessages());
}

}  // namespace vextor
