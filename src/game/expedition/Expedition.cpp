// What the expedition adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/expedition/ExpeditionMessages.h"

namespace vextor {

void AddExpedition(Client& client) { client.Messages(ExpeditionMessages()); }

}  // namespace vextor
