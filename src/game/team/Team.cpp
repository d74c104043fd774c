// What teams add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddTeam([[maybe_unused]] Client& client) {}

}  // namespace vextor
