// What the challenge, awakening and activity instances add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/instance/InstanceExports.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"

namespace vextor {

void AddInstance(Client& client) {
  client.Table<ChallengeInstanceDataSet>();
  client.Table<ActivityInstanceDataSet>();

  client.Messages(InstanceMessages());

  ExportInstance(client);
}

}  // namespace vextor
