// What scripts may use of the teams.
#pragma once

namespace vextor {

class Client;

void ExportTeam(Client& client);

}  // namespace vextor
