// What guardian beasts add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void AddBeast(Client& client) {
  client.Table<GodbeastDataSet>();
  client.Table<GodbeastCoreDataSet>();

  client.Messages(BeastMessages());

  client.Notice(NoticeEnum::LNewAllGodBeast, [](NoticeParam) { return Mirror().heroData->HaveNewGodBeast(); });

  client.Export<GodBeast>().Members<&GodBeast::info>().Base<HeroBase>();
}

}  // namespace vextor
