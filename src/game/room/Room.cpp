// What team rooms add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddRoom([[maybe_unused]] Client& client) {}

}  // namespace vextor
