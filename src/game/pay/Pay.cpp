// What payments add to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddPay([[maybe_unused]] Client& client) {}

}  // namespace vextor
