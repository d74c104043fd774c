// What the dice board game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddBoardGame([[maybe_unused]] Client& client) {}

}  // namespace vextor
