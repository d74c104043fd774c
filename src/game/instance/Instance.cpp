// What the challenge, awakening and activity instances add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/instance/ChallengeHandlers.h"
#include "game/instance/InstanceExports.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"
#include "game/instance/activity/ActivityInstances.h"
#include "game/instance/ui/AwakeWindow.h"
#include "game/instance/ui/ChallengeInstanceWindow.h"

namespace vextor {

void AddInstance(Client& client) {
  client.Table<ChallengeInstanceDataSet>();
  client.Table<ActivityInstanceDataSet>();

  client.Messages(InstanceMessages());

  AddChallengeHandlers(client);
  client.Page(WindowPage::ChallengeInstanceWindow, Make<ChallengeInstanceWindow>);
  client.Page(WindowPage::AwakeWindow, Make<AwakeWindow>);
  AddActivityInstances(client);

  ExportInstance(client);
}

}  // namespace vextor
