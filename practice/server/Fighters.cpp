#include "practice/server/Fighters.h"

#include "game/battle/BattleConst.h"
#include "game/battle/BattleDefinitions.h"
#include "game/battle/StartRecord.h"
#include "game/story/LevelTables.h"
#include "game/team/TeamEnums.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/Belongings.h"

namespace vextor::practice {
namespace {

constexpr int playedByLibrary = 3;  // aiType

/// `player` commands their own; 0 for nobody.
void Line(std::vector<BattleHeroInfo>& fighters, const TeamDetailInfo& team, int firstPos, int64_t owner,
          int64_t player) {
  const auto add = [&](int slot, BattleHeroInfo fighter, int64_t unitsOwner) {
    fighter.pos = firstPos + slot;
    fighter.owner = unitsOwner > 0 ? unitsOwner : owner;
    fighter.aiType = fighter.owner == player ? 0 : playedByLibrary;
    fighters.push_back(std::move(fighter));
  };
  if (team.leader->config_id > 0) add(leaderSlot, InitBattleLeaderInfoFromData(team.leader), team.leader->playerguid);
  if (team.godbeast->config_id > 0)
    add(godBeastSlot, InitBattleGodBeastFromData(team.godbeast), team.godbeast->playerguid);
  for (int slot = firstHeroSlot; const HeroInfo& hero : team.heroes) {
    if (hero.config_id > 0) add(slot, InitBattleNormalHeroFromData(hero), hero.playerguid);
    ++slot;
  }
}

}  // namespace

const TeamInfo& MainTeamOf(Player& player) {
  Belongings& own = Belongings::Of(player);
  if (const TeamInfo* main = own.FindTeam(own.mainTeamTag)) return *main;
  static const TeamInfo nobody;
  return own.teams.empty() ? nobody : own.teams.front();
}

TeamDetailInfo DetailOf(Player& player, const TeamInfo& team) {
  Belongings& own = Belongings::Of(player);
  const auto guidAt = [&team](int slot) { return slot < std::ssize(team.heroes) ? team.heroes[slot] : 0; };
  TeamDetailInfo detail{.tag = *team.tag, .name = *team.name};
  for (const LeaderInfo& leader : own.leaders) {
    if (leader.guid == guidAt(leaderSlot)) detail.leader = leader;
  }
  for (const GodBeastInfo& beast : own.godBeasts) {
    if (beast.guid == guidAt(godBeastSlot)) detail.godbeast = beast;
  }
  for (int slot = firstHeroSlot; slot < MAX_TEAMMATE; ++slot) {
    const HeroInfo* hero = own.FindHero(guidAt(slot));
    detail.heroes.push_back(hero ? *hero : HeroInfo{});
  }
  return detail;
}

TeamDetailInfo ComputerTeam(int64_t owner, int level, std::span<const int> heroIds) {
  Player model;  // a role of that level has the leader and the beast
  model.summoner = {.guid = owner, .level = level};
  TeamDetailInfo team = DetailOf(model, MainTeamOf(model));
  team.leader.Edit().playerguid = owner;
  team.godbeast.Edit().playerguid = owner;
  team.heroes.clear();
  for (int64_t guid = Belongings::Of(model).lastGuid; const int id : heroIds) {
    team.heroes.emplace_back(NewHero(id, ++guid, level, 1)).playerguid = owner;
  }
  team.heroes.resize(heroFrames);
  return team;
}

BattlePlayerInfo BattlePlayerOf(const Player& player) {
  const summonerInfo& role = player.summoner;
  return {.guid = *role.guid,
          .worldid = homeWorld,
          .level = *role.level,
          .portrait = *role.portrait,
          .portraitframe = *role.portraitframe,
          .playername = *role.charname};
}

GameBattle_Init LevelFight(int levelId) {
  GameBattle_Init start{.configId = levelId};
  if (const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(levelId)) InitBattleLevelData(start, *level);
  return start;
}

GameBattle_Init LevelFight(int levelId, const Player& player, const TeamDetailInfo& team) {
  GameBattle_Init start = LevelFight(levelId);
  AddOwnTeam(start, player, team);
  return start;
}

void AddGuest(GameBattle_Init& start, const Player& player, BattleHeroInfo guest, int slot) {
  guest.pos = BattleConst::LEFT_LEADER_POS + slot;
  guest.owner = *player.summoner.guid;
  std::erase_if(start.heros, [&](const BattleHeroInfo& own) { return *own.pos == *guest.pos; });
  start.heros.push_back(std::move(guest));
}

TeamInfo OwnFighters(const GameBattle_Init& start) {
  TeamInfo fighters;
  for (const BattleHeroInfo& fighter : start.heros) fighters.heroes.push_back(fighter.ownerHeroGuid);
  return fighters;
}

void AddOwnTeam(GameBattle_Init& start, const Player& player, const TeamDetailInfo& team) {
  const int64_t self = player.summoner.guid;
  Line(start.heros, team, BattleConst::LEFT_LEADER_POS, self, self);
  start.isMultiPlayer = std::ranges::any_of(start.heros, [self](const auto& hero) { return hero.owner != self; });
}

void AddOpponent(GameBattle_Init& start, int64_t owner, const TeamDetailInfo& team) {
  start.enemyGroups = {BattleEnemyGroup{}};
  Line(start.enemyGroups.front().heros, team, BattleConst::RIGHT_LEADER_POS, owner, 0);
}

}  // namespace vextor::practice
