#include "game/leader/LeaderExports.h"

#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/player/MirrorExports.h"
#include "game/unit/LeaderHero.h"

namespace vextor {

void ExportLeader(Client& client) {
  client.Export<LeaderHero>()
      .Members<&LeaderHero::info, &LeaderHero::Init, &LeaderHero::changSkillList>()
      .Function("GetSkillChangeList", [](const LeaderHero& leader) { return leader.changSkillList; })
      .Base<HeroBase>()
      .Constructor<LeaderInfo>();
  client.Export("LeaderHead").Function("Init", [](const Node& node, std::shared_ptr<LeaderHero> leader) {
    node.As<LeaderHead>().Init(leader);
  });
  client.Export<LeaderDevelopWindowArgs>();
  ExportOnMirror<LeaderSkillChange, SendMsgRequestChangeLeaderHero, SendMsgRequestChangeLeaderHeroSkill,
                 SendMsgRequestLeaderPropertyAdd, SendMsgRequestLeaderResetProperty, SendMsgRequestLeaderFaBaoKaiGuang,
                 SendMsgRequestLeaderSacrifice>(client);
}

}  // namespace vextor
