// What guardian beasts add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastTables.h"

namespace vextor {

void AddBeast(Client& client) {
  client.Table<GodbeastDataSet>();
  client.Table<GodbeastCoreDataSet>();

  client.Messages(BeastMessages());
}

}  // namespace vextor
