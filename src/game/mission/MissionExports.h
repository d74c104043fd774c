// What scripts may use of missions, their chests and the guide's groups.
#pragma once

namespace vextor {

class Client;

void ExportMission(Client& client);

}  // namespace vextor
