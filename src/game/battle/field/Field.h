// What the battlefield adds to the client; a part of the battle's door.
#pragma once

namespace vextor {

class Client;

void AddBattleField(Client& client);

}  // namespace vextor
