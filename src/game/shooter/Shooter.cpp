// What the shooter mini game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddShooter([[maybe_unused]] Client& client) {}

}  // namespace vextor
