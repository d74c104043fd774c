// A role's teams.
#include "game/team/TeamMessages.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

bool IsSelectable(int tag) { return tag >= TEAM_TAG_ONE && tag <= TEAM_TAG_FOUR; }

GameMessage_GCSubmitTeamRet StoreTeam(Player& player, const GameMessage_CGSubmitTeam& request) {
  const int tag = request.team_info->tag;
  if (!IsSelectable(tag)) return {.result = failed};
  Belongings& own = Belongings::Of(player);
  TeamInfo* known = own.FindTeam(tag);
  (known ? *known : own.teams.emplace_back()) = *request.team_info;
  return {};
}

GameMessage_CGSetMainTeamTagRET ChooseMainTeam(Player& player, const GameMessage_CGSetMainTeamTag& request) {
  Belongings& own = Belongings::Of(player);
  if (!IsSelectable(request.tag) || !own.FindTeam(request.tag)) return {.result = failed};
  own.mainTeamTag = TeamTag{*request.tag};
  return {};
}

}  // namespace

void AddTeamReplies(PracticeServer& server) {
  server.On<GameMessage_CGSubmitTeam>(StoreTeam);
  server.On<GameMessage_CGSetMainTeamTag>(ChooseMainTeam);
}

}  // namespace vextor::practice
