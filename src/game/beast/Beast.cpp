// What guardian beasts add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddBeast([[maybe_unused]] Client& client) {}

}  // namespace vextor
