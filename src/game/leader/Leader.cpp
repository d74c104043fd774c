// What the leader adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/leader/LeaderMessages.h"

namespace vextor {

void AddLeader(Client& client) { client.Messages(LeaderMessages()); }

}  // namespace vextor
