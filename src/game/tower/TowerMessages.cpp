#include "game/tower/TowerMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily TowerMessages() {
  return Family<InfiniteTowerDifficulty, GameMessage_CGGetInfiniteTowerInfo, hireHero, VipReward, VipRewardList,
                GameMessage_GCGetInfiniteTowerInfoRET, GameMessage_CGFightInfiniteTower,
                GameMessage_GCFightInfiniteTowerRET, GameMessage_CGGetInfiniteTowerStatistics, useHero,
                GameMessage_GCGetInfiniteTowerStatisticsRET, GameMessage_CGInfiniteTowerFightResult,
                GameMessage_GCInfiniteTowerFightResultRET, GameMessage_CGGetSearchGodsInfo,
                GameMessage_GCGetSearchGodsInfoRET, GameMessage_CGSearchGodsCtrl, GameMessage_GCSearchGodsCtrlRET,
                GameMessage_CGFightSearchGods, GameMessage_GCFightSearchGodsRET, GameMessage_CGSearchGodsFightResult,
                GameMessage_GCSearchGodsFightResultRET, GameMessage_CGRequireInfiniteTowerVipReward,
                GameMessage_GCIRequireInfiniteTowerVipRewardRet, useHeroStatistics>();
}

}  // namespace vextor
