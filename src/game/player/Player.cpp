// What the player's own state adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddPlayer([[maybe_unused]] Client& client) {}

}  // namespace vextor
