// The expedition. A unit's carried health is the InitHp of its own record; the blessings last until the reset.
#include "game/battle/BattleConst.h"
#include "game/common/CommonEnum.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionTables.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"
#include "practice/server/Belongings.h"
#include "practice/server/Fighters.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

struct Voyage {
  template <class Reply>
  Reply As() const {
    Reply reply{.levellist = cleared, .awardlist = chests, .monsterbloodlist = wounded};
    for (const auto& [island, buff] : buffs) reply.bufflist.push_back(buff);
    return reply;
  }

  std::map<int, int> buffs;  ///< by island
  std::vector<int> cleared, chests;
  std::vector<AnabasisInstanceMonsterBlood> wounded;  ///< in the last wave of the fight that was lost last
};

void ForEachUnit(Player& player, const auto& use) {
  Belongings& own = Belongings::Of(player);
  for (auto& unit : own.leaders) use(unit);
  for (auto& unit : own.godBeasts) use(unit);
  for (auto& unit : own.heroes) use(unit);
}

int BloodOf(const BattleHeroInfo& fighter) { return fighter.attr->hp > 0 ? *fighter.attr->hp : ABSTATUS_DIE; }

std::vector<AnabasisInstanceBuffStaus> OfferOf(Player& player, int islandId) {
  const auto& table = Table<AnabasisInstanceDataSet>();
  const auto* island = table.GetAnabasisInstanceData(islandId);
  const auto& taken = player.State<Voyage>().buffs;
  std::vector<AnabasisInstanceBuffStaus> offer;
  for (const auto& row : table.AnabasisBuffPoolList) {
    if (island && row.buffpoolid == island->buffpoolid)
      offer.push_back({row.buffid, taken.contains(islandId) && taken.at(islandId) == row.buffid});
  }
  return offer;
}

GameMessage_GCAnabasisInstanceAddBuffRET TakeBuff(Player& player,
                                                  const GameMessage_CGAnabasisInstanceAddBuff& request) {
  Voyage& voyage = player.State<Voyage>();
  if (!voyage.buffs.try_emplace(request.islandid, request.buffid).second) return {.result = failed};
  return {.islandid = *request.islandid,
          .buffstatuslist = OfferOf(player, request.islandid),
          .bufflist = std::vector<int>(voyage.As<GameMessage_GCGetAnabasisInstanceInfoRET>().bufflist)};
}

/// The states that the islands' blessings stand for.
std::vector<HeroBuffInfo> BlessingsOf(Player& player) {
  std::vector<HeroBuffInfo> blessings;
  for (const auto& [island, blessing] : player.State<Voyage>().buffs) {
    if (const auto* row = Table<AnabasisInstanceDataSet>().GetAnabasisBuffSynthesisData(blessing))
      blessings.push_back({.id = row->buffid});
  }
  return blessings;
}

/// The living of the team with its blessings. The last wave is as the last fight has left it.
GameBattle_Init Landing(Player& player, const LevelInfoData& level, const TeamInfo& team) {
  GameBattle_Init start = LevelFight(level.id, player, DetailOf(player, team));
  ForEachUnit(player, [&](const auto& unit) {
    for (BattleHeroInfo& fighter : start.heros) {
      if (*fighter.ownerHeroGuid == *unit.guid) fighter.attrInit.Edit().initHp = *unit.attr->InitHp;
    }
  });
  for (BattleHeroInfo& fighter : start.heros) {
    if (!fighter.beastInfo.Has()) fighter.buffList = BlessingsOf(player);
  }
  const auto fallen = [](const BattleHeroInfo& fighter) { return fighter.attrInit->initHp < 0; };
  std::erase_if(start.heros, fallen);
  if (start.enemyGroups.empty()) return start;  // the level's enemies may still be missing

  auto& enemies = start.enemyGroups.back().heros;
  for (const auto& monster : player.State<Voyage>().wounded) {
    for (BattleHeroInfo& enemy : enemies) {
      if (enemy.pos == BattleConst::RIGHT_LEADER_POS + monster.pos) enemy.attrInit.Edit().initHp = *monster.blood;
    }
  }
  std::erase_if(enemies, fallen);
  return start;
}

void SettleLanding(Player& player, const AnabasisLevelDataTable& row, const LevelInfoData& level, const TeamInfo& team,
                   const GameBattle_BattleEnd& end) {
  Voyage& voyage = player.State<Voyage>();
  const bool won = end.winTeam == 1, metLastWave = end.curStage == end.maxStage;
  if (metLastWave) std::erase_if(voyage.wounded, [](const auto& monster) { return monster.blood != ABSTATUS_DIE; });
  for (const BattleHeroInfo& fighter : end.heros) {
    if (fighter.pos >= BattleConst::RIGHT_LEADER_POS) {
      if (metLastWave) voyage.wounded.push_back({fighter.pos - BattleConst::RIGHT_LEADER_POS, BloodOf(fighter)});
    } else if (!fighter.beastInfo.Has()) {
      ForEachUnit(player, [&](auto& unit) {
        if (*unit.guid == *fighter.ownerHeroGuid) unit.attr.Edit().InitHp = BloodOf(fighter);
      });
    }
  }

  rewardsInfo gain;
  if (won) {
    voyage.wounded.clear();
    voyage.cleared.push_back(row.id);
  }
  const HeroAttrInfo units = won ? GiveSpoils(player, team, level, gain) : GiveExperience(player, team, {}, gain);
  auto verdict = voyage.As<GameMessage_GCAnabasisInstanceFightResultRET>();
  verdict.scenerewardinfo = SceneRewardInfo{won ? BATTLE_SUCESS : BATTLE_FAIL, rewardsdata{.normal = gain}, units};
  player.Send(verdict);
}

GameMessage_GCAnabasisInstanceFightRET FightOnIsland(Player& player,
                                                     const GameMessage_CGAnabasisInstanceFight& request) {
  const auto* row = Table<AnabasisInstanceDataSet>().GetAnabasisLevelSynthesisData(request.levelid);
  const auto* level = row ? Table<LevelDataSet>().GetLevelInfo(row->levelid) : nullptr;
  if (!level || Belongings::Of(player).teams.empty() || !Pay(player, CommonEnum::StaminaId, level->physical))
    return {.result = failed};
  const TeamInfo team = MainTeamOf(player);
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_ANABASIS);
  room.staminaPaid = level->physical;
  room.Fight(Landing(player, *level, team),
             [=, row = *row, level = *level](Player& player, const GameBattle_BattleEnd& end) {
               SettleLanding(player, row, level, team, end);
             });
  return {.islandid = *request.islandid, .levelid = row->id, .roomGuid = room.guid, .roomServerId = room.serverId};
}

GameMessage_GCAnabasisInstanceGetAwardRET OpenIslandChest(Player& player,
                                                          const GameMessage_CGAnabasisInstanceGetAward& request) {
  Voyage& voyage = player.State<Voyage>();
  const auto& islands = Table<AnabasisInstanceDataSet>().AnabasisInstanceList;
  const auto island = std::ranges::find(islands, *request.awardid, &AnabasisInstanceDataTable::chest1);
  if (island == islands.end() || std::ranges::count(voyage.cleared, island->unlock) == 0 ||
      std::ranges::count(voyage.chests, island->chest1) > 0)
    return {.result = failed};
  voyage.chests.push_back(island->chest1);
  rewardsInfo won;
  GiveBox(player, island->chest1, won);
  return {.rewards = rewardsdata{.normal = won}, .awardlist = voyage.chests};
}

GameMessage_GCAnabasisInstanceResetRET ResetVoyage(Player& player, const GameMessage_CGAnabasisInstanceReset&) {
  const Totals left = UseUp(player, {{CommonEnum::AnabasisResetCard, 1}}, 0);
  if (!left) return {.result = failed};
  player.State<Voyage>() = {};
  ForEachUnit(player, [](auto& unit) { unit.attr.Edit().InitHp = ABSTATUS_MAX; });
  return {.items = *left};
}

}  // namespace

void AddExpeditionReplies(PracticeServer& server) {
  server.On<GameMessage_CGGetAnabasisInstanceInfo>(
      [](Player& player, auto&) { return player.State<Voyage>().As<GameMessage_GCGetAnabasisInstanceInfoRET>(); });
  server.On<GameMessage_CGAnabasisInstanceGetBuff>([](Player& player, auto& request) {
    return GameMessage_GCAnabasisInstanceGetBuffRET{.islandid = *request.islandid,
                                                    .buffstatuslist = OfferOf(player, request.islandid)};
  });
  server.On<GameMessage_CGAnabasisInstanceAddBuff>(TakeBuff);
  server.On<GameMessage_CGAnabasisInstanceFight>(FightOnIsland);
  server.On<GameMessage_CGAnabasisInstanceGetAward>(OpenIslandChest);
  server.On<GameMessage_CGAnabasisInstanceReset>(ResetVoyage);
}

}  // namespace vextor::practice
