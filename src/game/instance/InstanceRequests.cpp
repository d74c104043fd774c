#include "game/instance/InstanceRequests.h"

namespace vextor {

void SendMsgEnterChallengeScene(int instanceId, int levelId, StaminaCost cost, const AssistChoice& assist) {
  Send(GameMessage_CGEnterChallengeInstance{.instanceId = instanceId,
                                            .levelInfoId = levelId,
                                            .teamherodata = assist.Lent().value_or(TeamHeroData{}),
                                            .multiplicity = cost == StaminaCost::Double});
}

void SendMsgEnterActivityInstance(int instanceId, int levelId, int sceneType,
                                  const std::optional<std::vector<int64_t>>& onlookers) {
  GameMessage_CGEnterActivityInstance request{.instanceId = instanceId, .levelInfoId = levelId, .scenetype = sceneType};
  if (onlookers) request.teamherodata.Edit().expheroguidlist = *onlookers;
  Send(request);
}

}  // namespace vextor
