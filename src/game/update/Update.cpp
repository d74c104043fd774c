// What the resource update adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddUpdate([[maybe_unused]] Client& client) {}

}  // namespace vextor
