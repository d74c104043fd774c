// What scripts may use of units and of the mirror that holds the player's.
#pragma once

namespace vextor {

class Client;

void ExportUnits(Client& client);

}  // namespace vextor
