#include "game/story/StoryRequests.h"

namespace vextor {
namespace {

std::optional<TeamHeroData> Lent(const AssistChoice& assist) {
  if (assist.assistFriend == 0 || assist.assistHero == 0) return std::nullopt;
  return TeamHeroData{
      .assistfriend = assist.assistFriend, .assistheroguid = assist.assistHero, .assistheropos = assist.assistPos};
}

}  // namespace

void SendMsgEnterScene(int levelId, StaminaCost cost, const AssistChoice& assist) {
  GameMessage_CGEnterScene request{.config_id = levelId, .multiplicity = cost == StaminaCost::Double};
  if (const auto lent = Lent(assist)) request.teamherodata = *lent;
  Send(request);
}

void SendMsgEnterChallengeScene(int instanceId, int levelId, StaminaCost cost, const AssistChoice& assist) {
  Send(GameMessage_CGEnterChallengeInstance{.instanceId = instanceId,
                                            .levelInfoId = levelId,
                                            .teamherodata = Lent(assist).value_or(TeamHeroData{}),
                                            .multiplicity = cost == StaminaCost::Double});
}

void SendMsgEnterActivityInstance(int instanceId, int levelId, int sceneType,
                                  const std::optional<std::vector<int64_t>>& onlookers) {
  GameMessage_CGEnterActivityInstance request{.instanceId = instanceId, .levelInfoId = levelId, .scenetype = sceneType};
  if (onlookers) request.teamherodata.Edit().expheroguidlist = *onlookers;
  Send(request);
}

}  // namespace vextor
