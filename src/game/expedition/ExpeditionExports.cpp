#include "game/expedition/ExpeditionExports.h"

#include "framework/script/MessageRecords.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionRequests.h"
#include "game/expedition/ExpeditionTeamArgs.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

const AnabasisInstanceDataTable* IslandOf(const ExpedtionLevelArgs& args) {
  return Table<AnabasisInstanceDataSet>().GetAnabasisInstanceData(args.islandId);
}

std::vector<const AnabasisLevelDataTable*> LevelsOf(const ExpedtionLevelArgs& args) {
  const auto* const island = IslandOf(args);
  if (!island) return {};
  return Table<AnabasisInstanceDataSet>().GetAnabasisLevelDataTableListById(island->level_team);
}

std::vector<bool> PassedLevels(const ExpedtionLevelArgs& args) {
  std::vector<bool> passed;
  for (const auto* level : LevelsOf(args)) passed.push_back(Expedition().Passed(level->id));
  return passed;
}

/// To scripts the record holds all that there is to know of the island. Only the island itself can be chosen.
void ExportLevelArgs(Client& client) {
  using Args = ExpedtionLevelArgs;
  const auto keep = [](Args&, const LuaValue&) {};
  client.Export<Args>()
      .Property("anabasisInstanceDataTable", IslandOf,
                [](Args& args, const AnabasisInstanceDataTable& island) { args.islandId = island.id; })
      .Property("anabasisLevelDataTableList", LevelsOf, keep)
      .Property("curLandLevelState", PassedLevels, keep)
      .Property(
          "expeditionDataManage", [](const Args&) { return ExpeditionDataManage::Find(); }, keep);
}

void ExportRun(Client& client) {
  using Run = ExpeditionDataManage;
  client.Export<Run>()
      .Members<&Run::SceneList, &Run::AwardList, &Run::BuffList, &Run::SelectBuffList, &Run::curLand>()
      .Property("AnabasisInstanceDataTableList",
                [](const Run&) { return Table<AnabasisInstanceDataSet>().AnabasisInstanceList; })
      .Property("AnabasisLevelDataTableList",
                [](const Run&) { return Table<AnabasisInstanceDataSet>().AnabasisLevelList; })
      .Property("curAnabasisInstanceBuffStaus", [](const Run& run) {
        return FirstRow(run.SelectBuffList, [](const AnabasisInstanceBuffStaus& buff) { return *buff.status; });
      });
}

}  // namespace

void ExportExpedition(Client& client) {
  client.exports->Records<ExpedtionLevelArgs, ExpeditionTeamArgs>();
  ExportLevelArgs(client);
  ExportRun(client);
  ExportOnMirror<SendMsgGetAnabasisInstanceInfo, SendMsgAnabasisInstanceGetBuff, SendMsgAnabasisInstanceAddBuff,
                 SendMsgAnabasisInstanceGetAward, SendMsgAnabasisInstanceBuy, SendMsgAnabasisInstanceReset>(client);
  client.Export<ServerDataManager>().Function(
      "SendMsgAnabasisInstanceFight", [](ServerDataManager&, int island, int level, LuaValue /*team*/) {
        Send(GameMessage_CGAnabasisInstanceFight{.islandid = island, .levelid = level});
      });
  NameMessageRecords(client,
                     {{"GCGetAnabasisInstanceInfoRET", GameMessage_GCGetAnabasisInstanceInfoRET::messageId},
                      {"GCGetAnabasisInstanceBuyRET", GameMessage_GCAnabasisInstanceBuyRET::messageId},
                      {"GCAnabasisInstanceGetBuffRET", GameMessage_GCAnabasisInstanceGetBuffRET::messageId},
                      {"GCAnabasisInstanceGetAwardRET", GameMessage_GCAnabasisInstanceGetAwardRET::messageId},
                      {"GCAnabasisInstanceResetRET", GameMessage_GCAnabasisInstanceResetRET::messageId},
                      {"GCAnabasisInstanceFightResultRET", GameMessage_GCAnabasisInstanceFightResultRET::messageId},
                      {"GCAnabasisInstanceAddBuffRET", GameMessage_GCAnabasisInstanceAddBuffRET::messageId}});
}

}  // namespace vextor
