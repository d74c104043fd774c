// What battles add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddBattle([[maybe_unused]] Client& client) {}

}  // namespace vextor
