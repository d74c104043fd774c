// What scripts may use of equipment and its requests.
#pragma once

namespace vextor {

class Client;

void ExportEquipment(Client& client);

}  // namespace vextor
