// What scripts may use of the search for the gods.
#pragma once

namespace vextor {

class Client;

void ExportSearchGods(Client& client);

}  // namespace vextor
