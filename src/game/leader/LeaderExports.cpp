#include "game/leader/LeaderExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptNames.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/player/MirrorExports.h"
#include "game/unit/LeaderHero.h"

namespace vextor {
namespace {

/// For a script that calls Init itself. A record of nobody would be an error in the log.
std::shared_ptr<LeaderHero> BlankLeader() {
  const auto& units = Table<HeroDataSet>().heroMainlist;
  const auto leader = std::make_shared<LeaderHero>(LeaderInfo{.config_id = units.empty() ? 0 : units.front().id});
  leader->info = {};
  leader->heroMain = nullptr;
  return leader;
}

}  // namespace

void ExportLeader(Client& client) {
  client.Export<LeaderHero>()
      .Members<&LeaderHero::info, &LeaderHero::Init, &LeaderHero::changSkillList>()
      .Function("GetSkillChangeList", [](const LeaderHero& leader) { return leader.changSkillList; })
      .Function("SetSkillChangeList",
                [](LeaderHero& leader, std::vector<int> skills) { leader.changSkillList = std::move(skills); })
      .Base<HeroBase>()
      .Factory([](const std::optional<LeaderInfo>& record) {
        return record ? std::make_shared<LeaderHero>(*record) : BlankLeader();
      });
  client.Export("LeaderHead").Function("Init", [](const Node& node, std::shared_ptr<LeaderHero> leader) {
    node.As<LeaderHead>().Init(leader);
  });
  client.Export<LeaderDevelopWindowArgs>();
  NameListGetters(client, "LeaderMainDataSet", {{"GetLeaderExpDataList", "LeaderExpList"}});
  ExportOnMirror<LeaderSkillChange, SendMsgRequestChangeLeaderHero, SendMsgRequestChangeLeaderHeroSkill,
                 SendMsgRequestLeaderPropertyAdd, SendMsgRequestLeaderResetProperty, SendMsgRequestLeaderFaBaoKaiGuang,
                 SendMsgRequestLeaderSacrifice>(client);
  NameMessageRecords(client, {{"LeaderChange", GameMessage_GCChangeLeaderRET::messageId},
                              {"LeaderSkillChange", GameMessage_GCLeaderChangeSkillRET::messageId},
                              {"LeaderPropertyChange", GameMessage_GCLeaderPropertyAdjustRET::messageId},
                              {"LeaderPropertyReset", GameMessage_GCLeaderResetPropertyRET::messageId},
                              {"LeaderTalentUp", GameMessage_GCLeaderTalentKaiGuangRET::messageId},
                              {"LeaderSacrifice", GameMessage_GCSacrificeLeaderRET::messageId}});
}

}  // namespace vextor
