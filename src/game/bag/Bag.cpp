// What the bag and its items add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"

namespace vextor {

void AddBag(Client& client) {
  client.Table<MaterialDataSet>();
  client.Table<BagExtendDataSet>();
  client.Table<DropDataSet>();
  client.Table<DropBuffDataSet>();

  client.Messages(BagMessages());
}

}  // namespace vextor
