// What shops add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddShop([[maybe_unused]] Client& client) {}

}  // namespace vextor
