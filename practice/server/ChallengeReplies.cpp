// Challenge and awakening instances, for one player.
#include "engine/time/Loop.h"
#include "game/battle/StartRecord.h"
#include "game/common/CommonEnum.h"
#include "game/instance/InstanceMessages.h"
#include "game/story/LevelTables.h"
#include "game/unlock/UnlockTables.h"
#include "practice/server/Fighters.h"
#include "practice/server/LevelReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Townsfolk.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

struct BoughtTimes {
  std::map<int, int64_t> endOfMap;
};

GameMessage_GCEnterChallengeInstanceRET EnterChallenge(Player& player,
                                                       const GameMessage_CGEnterChallengeInstance& request) {
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.levelInfoId);
  if (!level) return {.result = failed};
  const FightPrice price(*level, request.multiplicity);
  if (!Pay(player, CommonEnum::StaminaId, price.stamina)) return {.result = failed};

  TeamHeroData guests = request.teamherodata;
  GameBattle_Init start = LevelFight(level->id, player, DetailOf(player, MainTeamOf(player)));
  if (const HeroInfo lent = BorrowHero(player, guests); lent.guid.Has()) {
    AddGuest(start, player, InitBattleNormalHeroFromData(lent), guests.assistheropos);
    start.heros.back().isAssist = true;
  }
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_INSTANCE);
  room.staminaPaid = price.stamina;
  room.Fight(start, [team = OwnFighters(start), level = *level, times = price.times](Player& player,
                                                                                     const GameBattle_BattleEnd& end) {
    const auto outcome = end.winTeam == 1 ? WinLevel(player, level, team, end.stat, times) : LoseLevel(player, level);
    player.Send(GameMessage_GCInstanceFightResultRET{.sceneinfo = *outcome.sceneinfo,
                                                     .scenerewardinfo = *outcome.scenerewardinfo,
                                                     .star_conditions = std::vector(outcome.star_conditions)});
  });
  return {.stamina = *player.summoner.stamina,
          .instanceId = *request.instanceId,
          .levelInfoId = level->id,
          .teamherodata = guests,
          .roomguid = room.guid,
          .room_server_id = room.serverId,
          .multiplicity = *request.multiplicity};
}

GameMessage_GCAwakeInstanceBuyTimeRET BuyOpeningTime(Player& player,
                                                     const GameMessage_CGAwakeInstanceBuyTime& request) {
  constexpr int64_t hour = 3600;
  const auto* rule = Table<InstanceUnlockDataSet>().GetInstanceUnlockData(request.mapid);
  const Totals left = rule ? UseUp(player, {{rule->openmaterial, rule->num}}, 0) : std::nullopt;
  if (!left || left->empty()) return {.result = failed};
  int64_t& end = player.State<BoughtTimes>().endOfMap[rule->id];
  end = std::max(end, static_cast<int64_t>(Time::Utc())) + rule->buytime * hour;
  return {.mapid = rule->id, .endtime = end, .items = left->front()};
}

}  // namespace

void AddChallengeReplies(PracticeServer& server) {
  server.On<GameMessage_CGEnterChallengeInstance>(EnterChallenge);
  server.On<GameMessage_CGAwakeInstanceBuyTime>(BuyOpeningTime);
  server.On<GameMessage_CGAwakeInstanceInfo>([](Player& player, auto&) {
    GameMessage_GCAwakeInstanceInfoRET open;
    for (const auto& [map, end] : player.State<BoughtTimes>().endOfMap) open.buytimeinfo.push_back({map, end});
    return open;
  });
}

}  // namespace vextor::practice
