// What the replies to the equipment's requests do to the bag and to the wearer.
#pragma once

namespace vextor {

class Client;

void AddEquipmentHandlers(Client& client);

}  // namespace vextor
