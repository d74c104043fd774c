// What friends add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddFriend([[maybe_unused]] Client& client) {}

}  // namespace vextor
