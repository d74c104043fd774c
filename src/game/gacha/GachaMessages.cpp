#include "game/gacha/GachaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily GachaMessages() {
  return Family<GachaBaoDiType, GachaOpt, GachaType, StatisticsEnum, GameMessage_CGRequestGachaRecord, GachaRecord,
                GameMessage_GCRequestGachaRecordRET, GameMessage_CGRequestGacha, GameMessage_GCRequestGachaRET,
                GameMessage_CGRequestGachaInfo, GachaBaodiInfo, GameMessage_GCRequestGachaInfoRET,
                GameMessage_CGRequestGachaDescription, GameMessage_GCRequestGachaDescriptionRET, GachaBaseBaodi,
                GachaBaseReward, GachaHero, GachaQuality, GachaRechargeBaodi, GachaRechargeReward, PoolStatistics,
                GachaStatistics>();
}

}  // namespace vextor
