// What activities add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddActivity([[maybe_unused]] Client& client) {}

}  // namespace vextor
