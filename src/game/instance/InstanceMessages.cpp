#include "game/instance/InstanceMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily InstanceMessages() {
  return Family<GameMessage_CGEnterChallengeInstance, GameMessage_GCEnterChallengeInstanceRET,
                GameMessage_CGEnterMultiInstance, GameMessage_GCEnterMultiInstanceRET,
                GameMessage_CGInstanceFightResult, GameMessage_GCInstanceFightResultRET, AwakeInstanceBuyTime,
                GameMessage_CGAwakeInstanceInfo, GameMessage_GCAwakeInstanceInfoRET, GameMessage_CGAwakeInstanceBuyTime,
                GameMessage_GCAwakeInstanceBuyTimeRET, GameMessage_CGEnterActivityInstance,
                GameMessage_GCEnterActivityInstanceRET, GameMessage_CGActivityInstanceFightResult,
                GameMessage_GCActivityInstanceFightResultRET, ActivityInstanceBuyTime,
                GameMessage_CGGetActivityInstanceExpInfo, GameMessage_GCGetActivityInstanceExpInfoRET,
                GameMessage_CGOpenActivityInstanceExp, GameMessage_GCOpenActivityInstanceExpRET>();
}

}  // namespace vextor
