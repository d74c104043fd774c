// What the leader adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddLeader([[maybe_unused]] Client& client) {}

}  // namespace vextor
