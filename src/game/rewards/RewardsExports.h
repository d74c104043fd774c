// What scripts may use of rewards, and of the checks whether they fit the bags.
#pragma once

namespace vextor {

class Client;

void ExportRewards(Client& client);

}  // namespace vextor
