// What scripts may use of signing in.
#pragma once

namespace vextor {

class Client;

void ExportAccount(Client& client);

}  // namespace vextor
