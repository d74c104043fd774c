// What the main city adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/city/CityMessages.h"
#include "game/city/CityTables.h"

namespace vextor {

void AddCity(Client& client) {
  client.Table<MainCityMoveDataSet>();

  client.Messages(CityMessages());
}

}  // namespace vextor
