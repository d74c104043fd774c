// What the endless tower adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/UnitUpdates.h"
#include "game/player/FetchChain.h"
#include "game/room/RefusedResult.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerExports.h"
#include "game/tower/TowerTables.h"
#include "game/tower/ui/InfiniteTowerWindow.h"
#include "game/tower/ui/StageButtons.h"

namespace vextor {
namespace {

/// As OnFetched does it; but the page is blank until it hears of an answer, so after a refusal it shows the old floors.
void OnGetInfiniteTowerInfo(const GameMessage_GCGetInfiniteTowerInfoRET& reply) {
  ServerInfiniteTowerData& tower = *Mirror().towerData;
  if (reply.result != 0) {
    if (tower.EasyStage != 0) PostEvent(MessageDefine::Refresh_Infinite_Tower);
    return Mirror().fetchChain->OnRefused(ServerDataType::InfiniteTowerData, reply.result);
  }
  tower.OnGetInfiniteTowerMsg(reply);
  Mirror().fetchChain->OnFetchData(ServerDataType::InfiniteTowerData);
}

void OnFightResultInfiniteTower(const GameMessage_GCInfiniteTowerFightResultRET& verdict) {
  if (verdict.result != 0) return OnResultRefused(verdict.result);
  UpdataHeroAttrInfo(verdict.heroattrinfo);
  PostEvent(MessageDefine::Infinite_Tower_Battle_End, verdict);
}

}  // namespace

void AddTower(Client& client) {
  client.Table<InfiniteTowerDataSet>();

  client.Messages(TowerMessages());

  client.OnAnyResult<GameMessage_GCGetInfiniteTowerInfoRET>(OnGetInfiniteTowerInfo);
  client.On<GameMessage_GCFightInfiniteTowerRET>([](auto& reply) { Mirror().towerData->OnInfiniteTowerFight(reply); },
                                                 MessageDefine::Infinite_Tower_Fight);
  client.On<GameMessage_GCGetInfiniteTowerStatisticsRET>(
      [](auto& reply) { Mirror().towerData->OnGetInfiniteTowerStrategy(reply); },
      MessageDefine::Infinite_Tower_Strategy);
  client.On<GameMessage_GCIRequireInfiniteTowerVipRewardRet>(
      [](auto& reply) { Mirror().towerData->OnGetInfiniteTowerRewards(reply); },
      MessageDefine::Infinite_Tower_GetRewards);
  client.OnAnyResult<GameMessage_GCInfiniteTowerFightResultRET>(OnFightResultInfiniteTower);

  client.Page(WindowPage::InfiniteTowerWindow, Make<InfiniteTowerWindow>);
  client.Component<StageListComponent>();
  client.Component<StageBtnComponent>();

  using enum NoticeEnum;
  for (const NoticeEnum kind : {TBDotGamePlay, TBDotInfiniteTower, TBDotInfiniteTowerReward})
    client.Notice(kind, [](NoticeParam) { return Mirror().towerData->IsHaveRed(); });

  ExportTower(client);
}

}  // namespace vextor
