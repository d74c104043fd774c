// What the shooter mini game adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/shooter/ShooterTables.h"

namespace vextor {

void AddShooter(Client& client) { client.Table<MiniGameDataSet>(); }

}  // namespace vextor
