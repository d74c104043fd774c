// What scripts may use of the bag, the buffs, the rewards and the checks for room.
#pragma once

namespace vextor {

class Client;

void ExportBag(Client& client);

}  // namespace vextor
