// What guardian beasts add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastNotices.h"
#include "game/beast/BeastTables.h"
#include "game/beast/GodBeast.h"

namespace vextor {

void AddBeast(Client& client) {
  client.Table<GodbeastDataSet>();
  client.Table<GodbeastCoreDataSet>();

  client.Messages(BeastMessages());

  AddBeastNotices(client);

  client.Export<GodBeast>().Members<&GodBeast::info>().Base<HeroBase>();
}

}  // namespace vextor
