// What the expedition adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddExpedition([[maybe_unused]] Client& client) {}

}  // namespace vextor
