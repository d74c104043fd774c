// What rank lists add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddRank([[maybe_unused]] Client& client) {}

}  // namespace vextor
