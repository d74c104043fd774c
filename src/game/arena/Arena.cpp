// What the arena adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/arena/ArenaMessages.h"

namespace vextor {

void AddArena(Client& client) { client.Messages(ArenaMessages()); }

}  // namespace vextor
