// What teams add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/team/TeamMessages.h"

namespace vextor {

void AddTeam(Client& client) { client.Messages(TeamMessages()); }

}  // namespace vextor
