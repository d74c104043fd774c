// What heroes add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroTables.h"

namespace vextor {

void AddHero(Client& client) {
  client.Table<HeroDataSet>();
  client.Table<HeroAwakeDataSet>();
  client.Table<HeroCombineDataSet>();
  client.Table<HeroFashionDataSet>();
  client.Table<HeroAchivesDataSet>();
  client.Table<StrategyDataSet>();

  client.Messages(HeroMessages());
}

}  // namespace vextor
