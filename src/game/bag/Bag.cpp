// What the bag and its items add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddBag([[maybe_unused]] Client& client) {}

}  // namespace vextor
