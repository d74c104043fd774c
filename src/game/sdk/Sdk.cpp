// What the publishers' services add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddSdk([[maybe_unused]] Client& client) {}

}  // namespace vextor
