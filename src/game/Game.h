// What the game adds to the client.
#pragma once

namespace vextor {

class Client;

/// Opens the doors of all subjects.
void AddGame(Client& client);

}  // namespace vextor
