// What missions add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mission/MissionMessages.h"
#include "game/mission/MissionTables.h"

namespace vextor {

void AddMission(Client& client) {
  client.Table<MissionDataSet>();

  client.Messages(MissionMessages());
}

}  // namespace vextor
