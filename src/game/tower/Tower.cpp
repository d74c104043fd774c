// What the endless tower adds to the client.
#include "framework/Client.h"
#include "game/account/FetchChain.h"
#include "game/common/ParamJump.h"
#include "game/room/RefusedResult.h"
#include "game/team/TeamSetup.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerExports.h"
#include "game/tower/TowerTables.h"
#include "game/tower/TowerTeam.h"
#include "game/tower/ui/InfiniteTowerWindow.h"
#include "game/tower/ui/StageButtons.h"
#include "game/unit/UnitUpdates.h"
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

/// As OnFetched does it; but the page is blank until it hears of an answer, so after a refusal it shows the old floors.
void OnGetInfiniteTowerInfo(const GameMessage_GCGetInfiniteTowerInfoRET& reply) {
  constexpr auto step = ServerDataType::InfiniteTowerData;
  FetchChain& chain = FetchChain::Instance();
  ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  if (chain.Refuses(step, reply.result)) {
    if (tower.EasyStage != 0) PostEvent(MessageDefine::Refresh_Infinite_Tower);
    return;
  }
  tower.OnGetInfiniteTowerMsg(reply);
  chain.OnFetchData(step);
}

void OnFightResultInfiniteTower(const GameMessage_GCInfiniteTowerFightResultRET& verdict) {
  if (verdict.result != 0) return OnResultRefused(ModType::Battle_PVETower, verdict.result);
  UpdataHeroAttrInfo(verdict.heroattrinfo);
  PostEvent(MessageDefine::Infinite_Tower_Battle_End, verdict);
}

}  // namespace

void AddTower(Client& client) {
  client.Table<InfiniteTowerDataSet>();

  client.Messages(TowerMessages());
  AskAgain<GameMessage_CGGetInfiniteTowerStatistics>(client);
  KeepPerRole<ServerInfiniteTowerData>(client);

  AskInFetch<GameMessage_GCGetInfiniteTowerInfoRET>(client, ServerDataType::InfiniteTowerData,
                                                    [] { Mirror<ServerInfiniteTowerData>().SendGetInfiniteTower(); });
  client.OnAnyResult<GameMessage_GCGetInfiniteTowerInfoRET>(OnGetInfiniteTowerInfo);
  client.On<GameMessage_GCFightInfiniteTowerRET>(
      [](auto& reply) { Mirror<ServerInfiniteTowerData>().OnInfiniteTowerFight(reply); },
      MessageDefine::Infinite_Tower_Fight);
  client.On<GameMessage_GCGetInfiniteTowerStatisticsRET>(
      [](auto& reply) { Mirror<ServerInfiniteTowerData>().OnGetInfiniteTowerStrategy(reply); },
      MessageDefine::Infinite_Tower_Strategy);
  client.On<GameMessage_GCIRequireInfiniteTowerVipRewardRet>(
      [](auto& reply) { Mirror<ServerInfiniteTowerData>().OnGetInfiniteTowerRewards(reply); },
      MessageDefine::Infinite_Tower_GetRewards);
  client.OnAnyResult<GameMessage_GCInfiniteTowerFightResultRET>(OnFightResultInfiniteTower);

  client.Page(WindowPage::InfiniteTowerWindow, Make<InfiniteTowerWindow>);
  client.Component<StageListComponent>();
  client.Component<StageBtnComponent>();

  client.Recipes<LevelTeams>()[SCENE_TYPE_INFINTERTOWER] = SetUpTower;
  AddJumps(client, {{"Play", "InfiniteTower", ToPage(WindowPage::InfiniteTowerWindow),
                     LockOf(WindowPage::InfiniteTowerWindow)}});

  using enum NoticeEnum;
  for (const NoticeEnum kind : {TBDotGamePlay, TBDotInfiniteTower, TBDotInfiniteTowerReward})
    client.Notice(kind, [](NoticeParam) { return Mirror<ServerInfiniteTowerData>().IsHaveRed(); });

  ExportTower(client);
}

}  // namespace vextor
