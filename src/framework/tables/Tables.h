// The loader of the tables, and the sets that the framework itself reads.
#pragma once

namespace vextor {

class Client;

void AddTables(Client& client);

}  // namespace vextor
