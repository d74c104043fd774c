// What the leader adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/UnitUpdates.h"
#include "game/leader/LeaderHero.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderNotices.h"
#include "game/leader/LeaderTables.h"

namespace vextor {

void AddLeader(Client& client) {
  client.Table<LeaderMainDataSet>();

  client.Messages(LeaderMessages());

  client.On<GameMessage_GCUnlockLeaderRET>([](auto& reply) { UpdataLeaderHeroListOneByOne(reply.leaders); });

  AddLeaderNotices(client);

  client.Export<LeaderHero>().Members<&LeaderHero::info, &LeaderHero::changSkillList>().Base<HeroBase>();
}

}  // namespace vextor
