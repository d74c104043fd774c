// What the endless tower adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddTower([[maybe_unused]] Client& client) {}

}  // namespace vextor
