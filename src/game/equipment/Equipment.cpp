// What equipment adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"

namespace vextor {

void AddEquipment(Client& client) {
  client.Table<EquipDataSet>();

  client.Messages(EquipmentMessages());
}

}  // namespace vextor
