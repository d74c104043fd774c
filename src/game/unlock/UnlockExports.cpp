#include "game/unlock/UnlockExports.h"

#include "framework/network/Send.h"
#include "framework/tables/ScriptTables.h"
#include "game/player/MirrorExports.h"
#include "game/unlock/UnlockMessages.h"
#include "game/unlock/UnlockTables.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

void ExportUnlock(Client& client) {
  using Entrances = ServerEntranceOpen;
  client.Export<Entrances>().Members<&Entrances::GetEnterUnockIdList, &Entrances::GetEnterUnlockSwitchList>().Function(
      "InitEntranceData", [](Entrances& entrances, const GameMessage_GCEnterUnlockSwitchRET& reply) {
        entrances.InitEntranceData(reply.enterunlockid, reply.enterunlockswitch);
      });

  using Owner = ServerDataManager;
  ExportRecord<ServerEntranceOpen>(client, "entranceOpenData");
  client.Export<Owner>()
      .Function("SendEnterUnlockSwitch", [](Owner&) { Send(GameMessage_CGEnterUnlockSwitch{}); })
      .Function("WindowIsLock", [](Owner&, WindowPage page, bool show) { return Refused(WhyLocked(page), show); })
      .Function("WindowIsLock", [](Owner&, const EntranceUnlockTableData* row) { return bool(WhyLocked(row)); })
      .Function("EnforceWindowIsLock",
                [](Owner&, EnforceWindowPage popup, bool show) { return Refused(WhyLocked(popup), show); })
      .Function("MainMapEntranceOpen", [](Owner&, int id, bool show) { return Refused(WhyEntranceLocked(id), show); });
}

}  // namespace vextor
