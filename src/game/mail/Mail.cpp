// What mail adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddMail([[maybe_unused]] Client& client) {}

}  // namespace vextor
