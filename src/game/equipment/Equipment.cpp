// What equipment adds to the client.
#include "framework/Client.h"
#include "game/Game.h"

namespace vextor {

void AddEquipment([[maybe_unused]] Client& client) {}

}  // namespace vextor
