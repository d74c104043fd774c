// Choosing a leader, its points and skills, and the growth of its artifact.
#include "framework/tables/ConstantDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/leader/Artifact.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/TalentGraph.h"
#include "game/team/TeamMessages.h"
#include "practice/server/Attributes.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

// Returns the stored leader itself, so changes through the reference last. There must be one with
// ismain 1; ChangeLeader keeps this true by refusing an unknown guid before it rewrites the marks.
LeaderInfo& MainLeaderOf(Player& player) {
  auto& leaders = Belongings::Of(player).leaders;
  return *std::ranges::find_if(leaders, [](const LeaderInfo& leader) { return leader.ismain == 1; });
}

/// The new one takes the place of the old one in the teams too.
GameMessage_GCChangeLeaderRET ChangeLeader(Player& player, const GameMessage_CGChangeLeader& request) {
  Belongings& own = Belongings::Of(player);
  const auto isChosen = [&](const LeaderInfo& leader) { return *leader.guid == *request.leaderguid; };
  if (std::ranges::none_of(own.leaders, isChosen)) return {.result = failed};
  // Must come before the marks change, because MainLeaderOf has to find the old leader here.
  // Afterwards it would return the new one, and the teams would keep the old guid.
  for (TeamInfo& team : own.teams) std::ranges::replace(team.heroes, *MainLeaderOf(player).guid, *request.leaderguid);
  for (LeaderInfo& leader : own.leaders) leader.ismain = isChosen(leader) ? 1 : 0;
  player.Send(GameMessage_GCFetchTeamRet{.mainteamtag = own.mainTeamTag, .team_info_list = own.teams});
  return {.leader = own.leaders};
}

GameMessage_GCLeaderChangeSkillRET ChangeLeaderSkill(Player& player, const GameMessage_CGLeaderChangeSkill& request) {
  LeaderInfo& leader = MainLeaderOf(player);
  // The new skill is written into the place of the old one, so the order of the others stays. A
  // source skill that isn't set refuses the request.
  const auto slot = std::ranges::find(leader.skills, *request.sourceskillid);
  if (slot == leader.skills.end()) return {.result = failed};
  *slot = request.targetskillid;
  return {.skills = leader.skills, .skilllist = leader.skilllist};
}

GameMessage_GCLeaderPropertyAdjustRET SpendLeaderPoints(Player& player,
                                                        const GameMessage_CGLeaderPropertyAdjust& request) {
  // Works on a copy, so that a refusal halfway leaves the stored leader as it was. If the first of
  // two adjustments is fine and the second has a type out of range, the first is dropped with the
  // copy.
  LeaderInfo leader = MainLeaderOf(player);
  for (const adjustData& added : request.adjustdata) {
    // The type is used as an index into the levels, and both bounds themselves are excluded.
    if (added.propertytype <= AAE_NONE || added.propertytype >= AAE_MAX) return {.result = failed};
    leader.attrivutes_levels[added.propertytype] += added.addvalue;
  }
  ReckonAttributes(leader);
  if (leader.attrivutes < 0) return {.result = failed};
  // The assignment stores the accepted copy and fills the reply with it in one go.
  return {.leader = MainLeaderOf(player) = leader};
}

GameMessage_GCLeaderResetPropertyRET ResetLeaderPoints(Player& player, const GameMessage_CGLeaderResetProperty&) {
  const int price = ConstantDataTool::GetIntVal("property_reset_item_num");
  // Payment comes first, so a player who can't pay keeps their levels.
  if (!Pay(player, ConstantDataTool::GetIntVal("property_reset_item"), price)) return {.result = failed};
  LeaderInfo& leader = MainLeaderOf(player);
  std::ranges::fill(leader.attrivutes_levels, 0);
  ReckonAttributes(leader);
  return {.leader = leader};
}

// A talent's id holds its group, found by dividing by idsInGroup, and its step within it. Lighting
// it therefore replaces the id by the next one.
GameMessage_GCLeaderTalentKaiGuangRET LightTalent(Player& player, const GameMessage_CGLeaderTalentKaiGuang& request) {
  LeaderInfo& leader = MainLeaderOf(player);
  const TalentGraph graph(leader);
  const Talent* talent = graph.Find(request.talentid / Talent::idsInGroup);
  // Pay stands last in the condition, so a talent that is unknown, locked or full is refused
  // before anything is charged.
  if (!talent || talent->state == TalentState::Locked || talent->state == TalentState::Full ||
      !Pay(player, CommonEnum::LightGoldId, graph.CostOf(*talent)))
    return {.result = failed};
  std::erase(leader.talents, *request.talentid);
  leader.talents.push_back(request.talentid + 1);
  for (const auto* unlock : Table<LeaderMainDataSet>().GetLeaderSkillUnlockListById(leader.config_id)) {
    // Skills come with the talent at level 0, so that further steps don't add them again.
    if (unlock->unlocktalentgroupid == talent->node->id && talent->level == 0)
      leader.skilllist.push_back(unlock->skillid);
  }
  ReckonAttributes(leader);
  return {.talents = leader.talents, .leader = leader};
}

GameMessage_GCSacrificeLeaderRET FeedArtifact(Player& player, const GameMessage_CGSacrificeLeader& request) {
  Belongings& own = Belongings::Of(player);
  GameMessage_GCSacrificeLeaderRET reply;
  std::vector<EquipPtr> eaten;
  for (const int64_t guid : request.equipguid) {
    const std::optional<equipInfo> piece = own.TakeSparePiece(guid);
    // A piece that can't be taken is passed over, and the rest are still fed. Of three guids with
    // one such, two are eaten and listed in the reply.
    if (!piece) continue;
    reply.equips.push_back(*piece);
    eaten.push_back(std::make_shared<ServerEquipData>(*piece));
  }
  // Nothing has been taken if this refuses, so no piece is lost.
  if (eaten.empty()) return {.result = failed};

  LeaderInfo& leader = MainLeaderOf(player);
  const SacrificeYield yield = SacrificeYield::Of(eaten);
  const LevelProjection reached = ProjectArtifact(leader, yield.exp);
  // Holds the old and the new values side by side, so it must be built before the leader's level
  // and experience are overwritten.
  reply.exp = expChange{*leader.guid, *leader.fabao_exp, reached.exp, *leader.fabao_level, reached.level};
  leader.fabao_level = reached.level;
  leader.fabao_exp = reached.exp;
  ReckonAttributes(leader);
  Earn(player, CommonEnum::LightGoldId, yield.lightPoints);
  reply.leader = leader;
  return reply;
}

}  // namespace

void AddLeaderReplies(PracticeServer& server) {
  server.On<GameMessage_CGChangeLeader>(ChangeLeader);
  server.On<GameMessage_CGLeaderChangeSkill>(ChangeLeaderSkill);
  server.On<GameMessage_CGLeaderPropertyAdjust>(SpendLeaderPoints);
  server.On<GameMessage_CGLeaderResetProperty>(ResetLeaderPoints);
  server.On<GameMessage_CGLeaderTalentKaiGuang>(LightTalent);
  server.On<GameMessage_CGSacrificeLeader>(FeedArtifact);
}

}  // namespace vextor::practice
