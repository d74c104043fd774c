// What story levels and instances add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddStory([[maybe_unused]] Client& client) {}

}  // namespace vextor
