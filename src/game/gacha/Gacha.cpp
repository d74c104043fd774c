// What draws add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddGacha([[maybe_unused]] Client& client) {}

}  // namespace vextor
