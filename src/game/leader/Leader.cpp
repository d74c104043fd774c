// What the leader adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/UnitUpdates.h"
#include "game/leader/LeaderHero.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderNotices.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/ui/LeaderHead.h"

namespace vextor {

void AddLeader(Client& client) {
  client.Table<LeaderMainDataSet>();

  client.Messages(LeaderMessages());

  client.Component<LeaderHead>();
  client.Component<LeaderHead>("ui://CommonTools/LeaderHeadBigHead");
  client.Component<LeaderIcon>();
  client.Export("LeaderHead").Function("Init", [](const Node& node, std::shared_ptr<LeaderHero> leader) {
    node.As<LeaderHead>().Init(leader);
  });

  client.On<GameMessage_GCUnlockLeaderRET>([](auto& reply) { UpdataLeaderHeroListOneByOne(reply.leaders); });

  AddLeaderNotices(client);

  client.Export<LeaderHero>().Members<&LeaderHero::info, &LeaderHero::changSkillList>().Base<HeroBase>();
}

}  // namespace vextor
