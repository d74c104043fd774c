// What guilds add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddGuild([[maybe_unused]] Client& client) {}

}  // namespace vextor
