// What real-time battles add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddPvp([[maybe_unused]] Client& client) {}

}  // namespace vextor
