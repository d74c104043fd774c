// What tutorials add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddTutorial([[maybe_unused]] Client& client) {}

}  // namespace vextor
