// What signing in adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/account/LoginManager.h"

namespace vextor {

void AddAccount(Client& client) { client.Manager<LoginManager>(Phase::InitOther); }

}  // namespace vextor
