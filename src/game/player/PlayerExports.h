// What scripts may use of the player's state: the mirror, its requests and the local flags.
#pragma once

namespace vextor {

class Client;

void ExportPlayer(Client& client);

}  // namespace vextor
