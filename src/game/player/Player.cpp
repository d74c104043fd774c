// What the player's own state adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/player/UnlockTables.h"

namespace vextor {

void AddPlayer(Client& client) {
  client.Table<PlayerHeadDataSet>();
  client.Table<StaminaDataSet>();
  client.Table<EntranceUnlockDataSet>();
  client.Table<InstanceUnlockDataSet>();

  client.Messages(PlayerMessages());
}

}  // namespace vextor
