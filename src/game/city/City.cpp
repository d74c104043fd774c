// What the main city adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddCity([[maybe_unused]] Client& client) {}

}  // namespace vextor
