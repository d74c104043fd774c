/*
 * Gathers the header's messages about challenge, multi, awake and activity instances into one
 * family. The two BuyTime records are listed as well, though they have no messageId and serve as
 * elements of replies.
 */
#include "game/story/InstanceMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily InstanceMessages() {
  // Each BuyTime record stands before the first reply that holds it. A struct added to the header
  // joins the family only when named here.
  return Family<GameMessage_CGEnterChallengeInstance, GameMessage_GCEnterChallengeInstanceRET,
                GameMessage_CGInstanceFightResult, GameMessage_GCInstanceFightResultRET,
                GameMessage_CGEnterMultiInstance, GameMessage_GCEnterMultiInstanceRET, GameMessage_CGAwakeInstanceInfo,
                AwakeInstanceBuyTime, GameMessage_GCAwakeInstanceInfoRET, GameMessage_CGAwakeInstanceBuyTime,
                GameMessage_GCAwakeInstanceBuyTimeRET, GameMessage_CGEnterActivityInstance,
                GameMessage_GCEnterActivityInstanceRET, GameMessage_CGActivityInstanceFightResult,
                GameMessage_GCActivityInstanceFightResultRET, GameMessage_CGOpenActivityInstanceExp,
                ActivityInstanceBuyTime, GameMessage_GCOpenActivityInstanceExpRET,
                GameMessage_CGGetActivityInstanceExpInfo, GameMessage_GCGetActivityInstanceExpInfoRET>();
}

}  // namespace vextor
