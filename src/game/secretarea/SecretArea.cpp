// What the secret area adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddSecretArea([[maybe_unused]] Client& client) {}

}  // namespace vextor
