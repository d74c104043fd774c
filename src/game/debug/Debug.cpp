// What the developers' tools add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddDebug([[maybe_unused]] Client& client) {}

}  // namespace vextor
