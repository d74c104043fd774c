#include "game/story/StoryRequests.h"

namespace vextor {

std::optional<TeamHeroData> AssistChoice::Lent() const {
  if (assistFriend == 0 || assistHero == 0) return std::nullopt;
  return TeamHeroData{.assistfriend = assistFriend, .assistheroguid = assistHero, .assistheropos = assistPos};
}

void SendMsgEnterScene(int levelId, StaminaCost cost, const AssistChoice& assist) {
  GameMessage_CGEnterScene request{.config_id = levelId, .multiplicity = cost == StaminaCost::Double};
  if (const auto lent = assist.Lent()) request.teamherodata = *lent;
  Send(request);
}

}  // namespace vextor
