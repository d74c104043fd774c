// What the main city adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/city/CityMessages.h"
#include "game/city/CityTables.h"
#include "game/city/ModMainCity.h"

namespace vextor {

void AddCity(Client& client) {
  client.Table<MainCityMoveDataSet>();

  client.Messages(CityMessages());

  client.Mode(ModType::MainCity, Make<ModMainCity>);
}

}  // namespace vextor
