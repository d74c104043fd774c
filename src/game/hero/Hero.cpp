// What heroes add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddHero([[maybe_unused]] Client& client) {}

}  // namespace vextor
