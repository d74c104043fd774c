// What activities add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/activity/ActivityMessages.h"

namespace vextor {

void AddActivity(Client& client) { client.Messages(ActivityMessages()); }

}  // namespace vextor
