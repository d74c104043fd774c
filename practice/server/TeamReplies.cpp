// A role's teams.
#include "game/team/TeamMessages.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

TeamInfo* TeamOfTag(Player& player, int tag) {
  auto& teams = Belongings::Of(player).teams;
  const auto found = std::ranges::find_if(teams, [tag](const TeamInfo& team) { return team.tag == tag; });
  return found == teams.end() ? nullptr : &*found;
}

GameMessage_GCSubmitTeamRet StoreTeam(Player& player, const GameMessage_CGSubmitTeam& request) {
  const int tag = request.team_info->tag;
  if (tag < TEAM_TAG_ONE || tag > TEAM_TAG_FOUR) return {.result = failed};
  TeamInfo* known = TeamOfTag(player, tag);
  (known ? *known : Belongings::Of(player).teams.emplace_back()) = *request.team_info;
  return {};
}

GameMessage_CGSetMainTeamTagRET ChooseMainTeam(Player& player, const GameMessage_CGSetMainTeamTag& request) {
  if (!TeamOfTag(player, request.tag)) return {.result = failed};
  Belongings::Of(player).mainTeamTag = TeamTag{*request.tag};
  return {};
}

}  // namespace

void AddTeamReplies(PracticeServer& server) {
  server.On<GameMessage_CGSubmitTeam>(StoreTeam);
  server.On<GameMessage_CGSetMainTeamTag>(ChooseMainTeam);
}

}  // namespace vextor::practice
