/*
 * Gathers the team enum, the team records and the messages for fetching and storing teams into one
 * protocol family.
 */
#include "game/team/TeamMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily TeamMessages() {
  return Family<TeamTag, TeamInfo, TeamHeroData, TeamDetailInfo, GameMessage_CGFetchTeam, GameMessage_GCFetchTeamRet,
                GameMessage_CGSubmitTeam, GameMessage_GCSubmitTeamRet, GameMessage_CGSetMainTeamTag,
                GameMessage_CGSetMainTeamTagRET>();
}

}  // namespace vextor
