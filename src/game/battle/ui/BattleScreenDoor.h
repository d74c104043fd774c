// What the battle screen adds to the client.
#pragma once

namespace vextor {

class Client;

void AddBattleScreen(Client& client);

}  // namespace vextor
