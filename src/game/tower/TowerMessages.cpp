#include "game/tower/TowerMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily TowerMessages() {
  return Family<InfiniteTowerDifficulty, hireHero, VipReward, VipRewardList, GameMessage_CGGetInfiniteTowerInfo,
                GameMessage_GCGetInfiniteTowerInfoRET, GameMessage_CGFightInfiniteTower,
                GameMessage_GCFightInfiniteTowerRET, GameMessage_CGInfiniteTowerFightResult,
                GameMessage_GCInfiniteTowerFightResultRET, GameMessage_CGRequireInfiniteTowerVipReward,
                GameMessage_GCIRequireInfiniteTowerVipRewardRet, useHero, useHeroStatistics,
                GameMessage_CGGetInfiniteTowerStatistics, GameMessage_GCGetInfiniteTowerStatisticsRET>();
}

}  // namespace vextor
