// What the player's own state adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/PlayerMessages.h"

namespace vextor {

void AddPlayer(Client& client) { client.Messages(PlayerMessages()); }

}  // namespace vextor
