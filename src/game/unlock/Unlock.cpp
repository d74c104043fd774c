// What opens to the player step by step, and when: pages, popups, the entrances of the mode map, instances.
#include "framework/Client.h"
#include "game/player/ServerDataManager.h"
#include "game/unlock/UnlockExports.h"
#include "game/unlock/UnlockMessages.h"
#include "game/unlock/UnlockTables.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

void AddUnlock(Client& client) {
  client.Table<EntranceUnlockDataSet>();
  client.Table<InstanceUnlockDataSet>();

  client.Messages(UnlockMessages());
  KeepInMirror<ServerEntranceOpen>(client);

  client.On<GameMessage_GCEnterUnlockSwitchRET>(
      [](auto& reply) { Mirror<ServerEntranceOpen>().InitEntranceData(reply.enterunlockid, reply.enterunlockswitch); });

  ExportUnlock(client);
}

}  // namespace vextor
