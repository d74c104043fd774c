#include "game/activity/ActivityMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ActivityMessages() {
  return Family<IdNum, activityReward, activityTask, activityExchange, activitySets, activityData, activityInfo,
                GameMessage_CGActivityInfo, GameMessage_GCActivityInfoRET, GameMessage_CGPushActivityData,
                GameMessage_GCPushActivityDataRET, GameMessage_CGGetActivityRewards,
                GameMessage_GCGetActivityRewardsRET>();
}

}  // namespace vextor
