// What draws add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/gacha/GachaMessages.h"

namespace vextor {

void AddGacha(Client& client) { client.Messages(GachaMessages()); }

}  // namespace vextor
