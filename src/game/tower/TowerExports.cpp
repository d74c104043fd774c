#include "game/tower/TowerExports.h"

#include "framework/script/MessageRecords.h"
#include "game/player/MirrorExports.h"
#include "game/story/LevelTables.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/tower/TowerMessages.h"
#include "game/tower/TowerTables.h"

namespace vextor {

void ExportTower(Client& client) {
  using Tower = ServerInfiniteTowerData;
  ExportOnMirror<SendMsgGetTowerMsg, SendMsgStrategyFightingTower, SendMsgGetFightingTowerReward>(client);
  ExportRecord<ServerInfiniteTowerData>(client, "towerData");
  client.Export<ServerDataManager>().Function(
      "SendMsgFightingTower", [](ServerDataManager&, int difficulty, int hireId, int hirePos, LuaValue /*team*/) {
        SendMsgFightingTower(difficulty, hireId, hirePos);
      });
  client.Export<Tower>()
      .Members<&Tower::OnGetInfiniteTowerMsg, &Tower::OnGetInfiniteTowerStrategy, &Tower::OnGetInfiniteTowerRewards,
               &Tower::OnInfiniteTowerFight, &Tower::SendGetInfiniteTower, &Tower::SetSelectHireHeroesIdAndPos,
               &Tower::ClearSelectHireHeroesIdAndPos, &Tower::GetTowerLevelData, &Tower::GetTowerLevelInfoData,
               &Tower::GetCurTowerLevelData, &Tower::GetCurTowerLevelInfoData, &Tower::GetTowerStageState,
               &Tower::GetTowerContinueStageState, &Tower::GetTowerStageRewardStatus, &Tower::IsHaveRed,
               &Tower::EasyStage, &Tower::HardStage, &Tower::Hirelist, &Tower::vipRewards, &Tower::StatisticsHeroes,
               &Tower::TotalUseNum, &Tower::CurSelectStage, &Tower::CurSelectStageDif, &Tower::IsHardTab,
               &Tower::IsUseNewStage, &Tower::IsShowStageUnlock, &Tower::IsAfterBattleBack>()
      .Property("curHireHeroId", &Tower::curHireHeroId)
      .Property("curHireHeroPos", &Tower::curHireHeroPos)
      .Property("MaxStageCount", [](const Tower&) { return Tower::MaxStageCount(); })
      .Function("GetFightInfiniteTowerHirelist", [](Tower& tower) { return tower.Hirelist; })
      .Function("SendStrategyInfiniteTower", [](Tower&, int stage) { SendMsgStrategyFightingTower(stage); })
      .Function("SendFightInfiniteTowerMsg",
                [](Tower& tower, LuaValue /*team*/) { tower.SendFightInfiniteTowerMsg(); });
  NameMessageRecords(client,
                     {{"GetInfiniteTowerInfo", GameMessage_GCGetInfiniteTowerInfoRET::messageId},
                      {"GetFightInfiniteTower", GameMessage_GCFightInfiniteTowerRET::messageId},
                      {"GetStrategyInfiniteTower", GameMessage_GCGetInfiniteTowerStatisticsRET::messageId},
                      {"GetFightResultInfiniteTower", GameMessage_GCInfiniteTowerFightResultRET::messageId},
                      {"RequireInfiniteTowerVipReward", GameMessage_GCIRequireInfiniteTowerVipRewardRet::messageId}});
}

}  // namespace vextor
