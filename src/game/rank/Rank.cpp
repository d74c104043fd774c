// What rank lists add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/rank/RankMessages.h"

namespace vextor {

void AddRank(Client& client) { client.Messages(RankMessages()); }

}  // namespace vextor
