// What real-time battles add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/PvpTables.h"

namespace vextor {

void AddPvp(Client& client) {
  client.Table<PVPDataSet>();

  client.Messages(PvpMessages());
  client.Messages(DuelMessages());
}

}  // namespace vextor
