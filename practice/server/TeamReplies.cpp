// A role's teams, and the guests that can join them.
#include "engine/time/Loop.h"
#include "game/friend/FriendEnums.h"
#include "game/friend/FriendMessages.h"
#include "game/team/TeamMessages.h"
#include "game/tower/TowerMessages.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Replies.h"

namespace vextor::practice {
namespace {

constexpr int noSuchTeam = 1;

TeamInfo* TeamOfTag(Player& player, int tag) {
  auto& teams = Belongings::Of(player).teams;
  const auto found = std::ranges::find_if(teams, [tag](const TeamInfo& team) { return team.tag == tag; });
  return found == teams.end() ? nullptr : &*found;
}

GameMessage_GCSubmitTeamRet StoreTeam(Player& player, const GameMessage_CGSubmitTeam& request) {
  const int tag = request.team_info->tag;
  if (tag < TEAM_TAG_ONE || tag > TEAM_TAG_FOUR) return {.result = noSuchTeam};
  TeamInfo* known = TeamOfTag(player, tag);
  (known ? *known : Belongings::Of(player).teams.emplace_back()) = *request.team_info;
  return {};
}

GameMessage_CGSetMainTeamTagRET ChooseMainTeam(Player& player, const GameMessage_CGSetMainTeamTag& request) {
  if (!TeamOfTag(player, request.tag)) return {.result = noSuchTeam};
  Belongings::Of(player).mainTeamTag = TeamTag{*request.tag};
  return {};
}

FriendInfo LendingFriend(int64_t guid, const std::string& name, int heroId, int64_t lastBorrowed) {
  HeroInfo hero{.config_id = heroId, .guid = guid * 1000, .level = 14, .star_level = 3, .skill_levels = {1, 1, 1, 1}};
  hero.playerguid = guid;
  ReckonAttributes(hero);
  return {.guid = guid,
          .friendtype = FRIENDSTATUS_FRIEND,
          .friendname = name,
          .level = 14,
          .assistHero = hero,
          .lastassist = lastBorrowed};
}

}  // namespace

void AddTeamReplies(PracticeServer& server) {
  server.On<GameMessage_CGSubmitTeam>(StoreTeam);
  server.On<GameMessage_CGSetMainTeamTag>(ChooseMainTeam);
  server.On<GameMessage_CGAskFriendInfo>([](Player&, auto& request) {
    const auto now = static_cast<int64_t>(Time::Utc());
    return GameMessage_GCAskFriendInfoRET{
        .type = *request.type,
        .friendinfo = {LendingFriend(9001, "青崖", 20010, 0), LendingFriend(9002, "白露", 20050, now)}};
  });
  server.On<GameMessage_CGGetInfiniteTowerInfo>([](Player&, auto&) {
    return GameMessage_GCGetInfiniteTowerInfoRET{
        .easy_stage = 1, .hard_stage = 1, .hirelist = {{.heroid = 20010}, {.heroid = 20030, .hiretimes = 1}}};
  });
}

}  // namespace vextor::practice
