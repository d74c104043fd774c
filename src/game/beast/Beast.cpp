// What guardian beasts add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/beast/BeastMessages.h"

namespace vextor {

void AddBeast(Client& client) { client.Messages(BeastMessages()); }

}  // namespace vextor
