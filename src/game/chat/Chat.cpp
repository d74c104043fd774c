// What chat adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddChat([[maybe_unused]] Client& client) {}

}  // namespace vextor
