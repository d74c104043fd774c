// What the results of battles add to the client.
#pragma once

namespace vextor {

class Client;

void AddBattleResults(Client& client);

}  // namespace vextor
