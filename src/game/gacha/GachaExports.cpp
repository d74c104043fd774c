#include "game/gacha/GachaExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptDictionary.h"
#include "game/gacha/GachaEvents.h"
#include "game/gacha/GachaMainWindowArgs.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaRequests.h"
#include "game/gacha/GachaResultArgs.h"
#include "game/gacha/GachaTables.h"
#include "game/gacha/Pools.h"
#include "game/gacha/ServerGachaData.h"
#include "game/gacha/ui/GachaMainWindow.h"
#include "game/player/MirrorExports.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

void ExportMusic(Client& client) {
  ExportDictionary<GachaDataSet>(client, "gachaMusicGroupDict", [](const GachaDataSet& set) {
    return GroupedBy(set.GachaMusicList, &GachaMusic::musicpool);
  });
  ExportDictionary<GachaDataSet>(client, "gachaMusicCommentDict", [](const GachaDataSet& set) {
    std::map<int, std::vector<TextId>> texts;
    for (const GachaMusicComment& row : set.GachaMusicCommentList) texts[row.commenttype].push_back(row.comment_des);
    return texts;
  });
}

/// Scripts find these with the player.
void ExportPity(Client& client) {
  using Player = ServerPlayerData;
  client.Export<Player>()
      .Property(
          "gachaBaodi", [](const Player&) { return Mirror<ServerGachaData>().gachaBaodi; },
          [](Player&, std::vector<GachaBaodiInfo> pools) { Mirror<ServerGachaData>().gachaBaodi = std::move(pools); })
      .Function("RequestGachaBaodi", [](Player&) { RequestGachaBaodi(); })
      .Function("InitGachaBaodiFormServer",
                [](Player&, const GameMessage_GCRequestGachaInfoRET& reply) {
                  Mirror<ServerGachaData>().InitGachaBaodiFormServer(reply);
                })
      .Function("GachaBaodiCount", [](Player&, int pool) { return Mirror<ServerGachaData>().GachaBaodiCount(pool); })
      .Function("IsNotGachaBaodi", [](Player&, int pool) { return Mirror<ServerGachaData>().IsNotGachaBaodi(pool); })
      .Function("SetPyramid", [](Player& player, int stall, int num, int trigger) {
        player.playerData.pyramid_stall = stall;
        player.playerData.pyramid_num = num;
        player.playerData.pyramid_trigger = trigger;
      });
}

}  // namespace

void ExportGacha(Client& client) {
  ExportMusic(client);
  ExportPity(client);
  ExportOnMirror<CheckGachaEnable, CheckGacha, GachaIsEnough, GachaNewActivityOpen, SendMsgRequestGacha,
                 SendMsgRequestGachaRecord, SendRequestGachaDescription>(client);

  // The archive's own red dots are never due.
  for (const char* dot : {"GachaCheckHeroesIsNew", "GachaHeroesIsNew", "GachaCheckHeroesClassNew"}) {
    client.Export<ServerDataManager>().Function(dot, [](ServerDataManager&, LuaArgs) { return false; });
  }
  client.Export<GachaMainWindow>().Base<SmartResWindow>().Members<&GachaMainWindow::NoticeActHero>();
  client.exports->Records<GachaMainWindowArgs, GachaRetArgs, GachaDescriptionArgs, GachaResultWindowArg,
                          GachaMultResultWindowArgs, GachaPortraitRewardWindowArg>();
  client.Export<GachaMainWindowArgs>()
      .Factory([](bool issecurity) {
        return std::make_shared<GachaMainWindowArgs>(GachaMainWindowArgs{.issecurity = issecurity});
      })
      .Factory([](int poolId) { return std::make_shared<GachaMainWindowArgs>(GachaMainWindowArgs{.poolId = poolId}); });
  client.Export<GachaRetArgs>().Factory(
      [](const std::vector<HeroInfo>& heroes, int stall, int filled, const std::optional<rewardsdata>& rewards) {
        return std::make_shared<GachaRetArgs>(GachaRetArgs{stall, filled, heroes, rewards.value_or(rewardsdata{})});
      });
  constexpr auto record = GameMessage_GCRequestGachaRecordRET::messageId;
  NameMessageRecords(client, {{"GachaRecordRetArgs", record}, {"GachaRecordWindowArg", record}});
}

}  // namespace vextor
