// What missions add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddMission([[maybe_unused]] Client& client) {}

}  // namespace vextor
