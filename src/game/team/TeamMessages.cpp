#include "game/team/TeamMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily TeamMessages() {
  return Family<TeamTag, TeamDetailInfo, TeamHeroData, TeamInfo, GameMessage_CGSubmitTeam, GameMessage_GCSubmitTeamRet,
                GameMessage_CGFetchTeam, GameMessage_GCFetchTeamRet, GameMessage_CGSetMainTeamTag,
                GameMessage_CGSetMainTeamTagRET>();
}

}  // namespace vextor
