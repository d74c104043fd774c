#include "game/leader/LeaderExports.h"

#include "framework/tables/ScriptNames.h"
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
      .Factory([](const std::optional<LeaderInfo>& record) {
        return std::make_shared<LeaderHero>(record.value_or(LeaderInfo{}));
      });
  client.Export("LeaderHead").Function("Init", [](const Node& node, std::shared_ptr<LeaderHero> leader) {
    node.As<LeaderHead>().Init(leader);
  });
  client.Export<LeaderDevelopWindowArgs>();
  NameListGetters(client, "LeaderMainDataSet", {{"GetLeaderExpDataList", "LeaderExpList"}});
  ExportOnMirror<LeaderSkillChange, SendMsgRequestChangeLeaderHero, SendMsgRequestChangeLeaderHeroSkill,
                 SendMsgRequestLeaderPropertyAdd, SendMsgRequestLeaderResetProperty, SendMsgRequestLeaderFaBaoKaiGuang,
                 SendMsgRequestLeaderSacrifice>(client);
}

}  // namespace vextor
