// What equipment adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/equipment/EquipmentMessages.h"

namespace vextor {

void AddEquipment(Client& client) { client.Messages(EquipmentMessages()); }

}  // namespace vextor
