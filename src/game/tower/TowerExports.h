// What scripts may use of the endless tower.
#pragma once

namespace vextor {

class Client;

void ExportTower(Client& client);

}  // namespace vextor
