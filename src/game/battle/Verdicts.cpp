#include "game/battle/Verdicts.h"

#include "framework/windows/UIManager.h"
#include "game/battle/BattleRoom.h"
#include "game/player/ServerDataManager.h"
#include "game/rewards/Gains.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {

void OnBattleEndResult(BattleEndArg outcome) {
  const BattleRoom* room = BattleRoom::Find();
  if (!room) return;
  if (outcome.sceneInfo) Mirror<ServerSceneData>().UpdateScene(*outcome.sceneInfo);
  if (outcome.rewards) AddReward(*outcome.rewards);
  if (outcome.heroAttrInfo) UpdataHeroAttrInfo(*outcome.heroAttrInfo);

  const auto& levels = Table<LevelDataSet>();
  outcome.curLevelData = levels.GetLevelInfo(outcome.levelId);
  if (!outcome.curLevelData) outcome.curLevelData = levels.GetLevelInfo(room->config_id);
  if (outcome.battleEndModType != BattleEndModType::isTower) outcome.addTowerGold = 0;
  Windows().OpenEnforceWindow(EnforceWindowPage::BattleEndNewWindow, std::move(outcome));
}

}  // namespace vextor
