// What the endless tower adds to the client.
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/tower/TowerMessages.h"
#include "game/tower/TowerTables.h"

namespace vextor {
namespace {

/// Whether the player has left a floor behind whose reward is still to be claimed.
bool IsHaveRed(NoticeParam) {
  const auto* tower = Mirror().Fetched<GameMessage_GCGetInfiniteTowerInfoRET>();
  if (!tower) return false;
  return std::ranges::any_of(Table<InfiniteTowerDataSet>().InfiniteTowerLevelList, [&](const auto& floor) {
    const auto claims = [&](const VipReward& reward) { return reward.stage == floor.storey; };
    return floor.viplevel == 1 && floor.storey < tower->easy_stage &&
           std::ranges::none_of(tower->viprewardlist->rewardlist, claims);
  });
}

}  // namespace

void AddTower(Client& client) {
  client.Table<InfiniteTowerDataSet>();

  client.Messages(TowerMessages());

  KeepFetched<GameMessage_GCGetInfiniteTowerInfoRET>(client, ServerDataType::InfiniteTowerData);
  client.OnAnyResult<GameMessage_GCGetSearchGodsInfoRET>([](auto& reply) {
    if (reply.result != 0) return;
    Windows().GoToPage(reply.mapid != 0 ? WindowPage::SearchGodWindow : WindowPage::PrepositionWindow);
  });

  using enum NoticeEnum;
  for (const NoticeEnum kind : {TBDotGamePlay, TBDotInfiniteTower, TBDotInfiniteTowerReward})
    client.Notice(kind, IsHaveRed);
}

}  // namespace vextor
