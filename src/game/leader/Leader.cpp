// What the leader adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderTables.h"

namespace vextor {

void AddLeader(Client& client) {
  client.Table<LeaderMainDataSet>();

  client.Messages(LeaderMessages());
}

}  // namespace vextor
