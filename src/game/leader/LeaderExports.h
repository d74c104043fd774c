// What scripts may use of leaders and their requests.
#pragma once

namespace vextor {

class Client;

void ExportLeader(Client& client);

}  // namespace vextor
