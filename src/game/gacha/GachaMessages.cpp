#include "game/gacha/GachaMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily GachaMessages() {
  return Family<GachaOpt, GachaType, GachaBaoDiType, StatisticsEnum, GameMessage_CGRequestGacha,
                GameMessage_GCRequestGachaRET, GachaBaodiInfo, GameMessage_CGRequestGachaInfo,
                GameMessage_GCRequestGachaInfoRET, GameMessage_CGRequestGachaDescription,
                GameMessage_GCRequestGachaDescriptionRET, GachaRecord, GameMessage_CGRequestGachaRecord,
                GameMessage_GCRequestGachaRecordRET, GachaBaseBaodi, GachaBaseReward, GachaRechargeBaodi,
                GachaRechargeReward, GachaQuality, GachaHero, PoolStatistics, GachaStatistics>();
}

}  // namespace vextor
