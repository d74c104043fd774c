// What signing in adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddAccount([[maybe_unused]] Client& client) {}

}  // namespace vextor
