// What missions add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mission/MissionMessages.h"

namespace vextor {

void AddMission(Client& client) { client.Messages(MissionMessages()); }

}  // namespace vextor
