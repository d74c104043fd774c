// What shops add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/shop/ShopMessages.h"

namespace vextor {

void AddShop(Client& client) { client.Messages(ShopMessages()); }

}  // namespace vextor
