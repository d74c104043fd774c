// The requests of the instances. None names the team: the server has it.
#pragma once

#include "framework/network/Send.h"
#include "game/instance/InstanceMessages.h"
#include "game/story/StoryRequests.h"

namespace vextor {

void SendMsgEnterChallengeScene(int instanceId, int levelId, StaminaCost cost, const AssistChoice& assist = {});

/// `onlookers` are those of the experience instance; the others have no such list.
void SendMsgEnterActivityInstance(int instanceId, int levelId, int sceneType,
                                  const std::optional<std::vector<int64_t>>& onlookers = {});

inline void SendReqAwakeInstanceInfo() { Send(GameMessage_CGAwakeInstanceInfo{}); }
inline void SendReqAwakeInstanceBuyTime(int mapId) { Send(GameMessage_CGAwakeInstanceBuyTime{.mapid = mapId}); }

// The onlookers' places.
inline void SendMsgAskWatchPosition() { Send(GameMessage_CGGetActivityInstanceExpInfo{}); }
inline void SendOpenActivityInstanceExp(int index) { Send(GameMessage_CGOpenActivityInstanceExp{.index = index}); }

}  // namespace vextor
