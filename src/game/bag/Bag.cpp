// What the bag and its items add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/bag/BagMessages.h"

namespace vextor {

void AddBag(Client& client) { client.Messages(BagMessages()); }

}  // namespace vextor
