// What scripts may use of the rank lists.
#pragma once

namespace vextor {

class Client;

void ExportRank(Client& client);

}  // namespace vextor
