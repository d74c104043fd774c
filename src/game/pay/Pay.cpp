// What payments add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/pay/PayMessages.h"

namespace vextor {

void AddPay(Client& client) { client.Messages(PayMessages()); }

}  // namespace vextor
