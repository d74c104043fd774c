// What draws add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaTables.h"

namespace vextor {

void AddGacha(Client& client) {
  client.Table<GachaDataSet>();

  client.Messages(GachaMessages());
}

}  // namespace vextor
