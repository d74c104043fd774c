// What the arena adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddArena([[maybe_unused]] Client& client) {}

}  // namespace vextor
