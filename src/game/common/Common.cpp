// What the dialogs and widgets that all subjects share add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddCommon([[maybe_unused]] Client& client) {}

}  // namespace vextor
