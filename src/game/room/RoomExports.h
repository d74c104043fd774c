// What scripts may use of team rooms and room servers.
#pragma once

namespace vextor {

class Client;

void ExportRoom(Client& client);

}  // namespace vextor
