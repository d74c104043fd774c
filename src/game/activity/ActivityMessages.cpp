#include "game/activity/ActivityMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ActivityMessages() {
  return Family<GameMessage_CGActivityInfo, activityData, activityReward, activityTask, IdNum, activityExchange,
                activitySets, activityInfo, GameMessage_GCActivityInfoRET, GameMessage_CGPushActivityData,
                GameMessage_GCPushActivityDataRET, GameMessage_CGGetActivityRewards,
                GameMessage_GCGetActivityRewardsRET>();
}

}  // namespace vextor
