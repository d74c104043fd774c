// What scripts may use of the instances.
#pragma once

namespace vextor {

class Client;

void ExportInstance(Client& client);

}  // namespace vextor
