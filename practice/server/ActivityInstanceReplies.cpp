// Activity instances: their fights, the onlookers' places and the exchange.
#include "practice/server/ActivityInstanceReplies.h"

#include "game/bag/BagMessages.h"
#include "game/common/CommonEnum.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"
#include "practice/server/Belongings.h"
#include "practice/server/Fighters.h"
#include "practice/server/LevelReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/Rows.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Translated.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

constexpr int lanternSlip = 30'000'282, exchangeOffer = 1, exchangeCost = 50, exchangeLimit = 3;

struct WatchPlaces {
  std::vector<ActivityInstanceBuyTime> All() const {
    std::vector<ActivityInstanceBuyTime> all;
    for (const auto& place : Table<ActivityInstanceDataSet>().WatchPositionList)
      all.push_back({place.id, open.contains(place.id) ? AIES_OPEN : AIES_NORMAL});
    return all;
  }

  std::set<int> open{1};
};

GameMessage_GCOpenActivityInstanceExpRET OpenWatchPlace(Player& player,
                                                        const GameMessage_CGOpenActivityInstanceExp& request) {
  WatchPlaces& places = player.State<WatchPlaces>();
  const auto* place = Table<ActivityInstanceDataSet>().WatchPositionList.Find(request.index);
  if (!place || places.open.contains(place->id) || player.summoner.level < place->level ||
      !Pay(player, place->itemid, place->itemnum))
    return {.result = failed};
  places.open.insert(place->id);
  return {.buyinfo = places.All()};
}

/// Only a fight that is won costs its ticket.
void SettleActivityFight(Player& player, const GameMessage_CGEnterActivityInstance& fight, bool won) {
  const LevelInfoData& level = Needed(Table<LevelDataSet>().GetLevelInfo(fight.levelInfoId), fight.levelInfoId);
  auto outcome = won ? WinLevel(player, level, MainTeamOf(player)) : LoseLevel(player, level);
  GameMessage_GCActivityInstanceFightResultRET verdict{.bossblood = won ? 100 : 0, .scenetype = *fight.scenetype};
  if (won && fight.scenetype == SCENE_TYPE_ACTIVITYEXP) {
    rewardsInfo learnt;
    const TeamInfo onlookers{.heroes = fight.teamherodata->expheroguidlist};
    auto& changed = outcome.scenerewardinfo.Edit().heroattrinfo.Edit().heroes;
    std::ranges::copy(GiveExperience(player, onlookers, level, learnt).heroes, std::back_inserter(changed));
    if (!learnt.exp.empty()) verdict.rewards = rewardsdata{.normal = learnt};
  }
  verdict.sceneinfo = *outcome.sceneinfo;
  verdict.scenerewardinfo = *outcome.scenerewardinfo;
  if (won) verdict.items = UseUp(player, {{level.consumeProp1, 1}}, 0).value_or(std::vector<itemInfo>{});
  player.Send(verdict);
}

GameMessage_GCEnterActivityInstanceRET EnterActivityFight(Player& player,
                                                          const GameMessage_CGEnterActivityInstance& request) {
  const auto* instance = Table<ActivityInstanceDataSet>().GetActivityInstanceData(request.instanceId);
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.levelInfoId);
  if (!instance || !level || level->groupId != instance->levelgroup) return {.result = failed};
  if (player.summoner.stamina < level->physical) return {.result = noStamina};
  const auto& bag = Belongings::Of(player).items;
  const bool admitted = level->consumeProp1 == 0 || std::ranges::any_of(bag, [&](const itemInfo& item) {
                          return item.id == level->consumeProp1 && item.nums > 0;
                        });
  if (!admitted || !Pay(player, CommonEnum::StaminaId, level->physical)) return {.result = failed};

  const GameBattle_Init start = LevelFight(level->id, player, DetailOf(player, MainTeamOf(player)));
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_PVEACTIVITY);
  room.staminaPaid = level->physical;
  room.Fight(start, [request](Player& player, const GameBattle_BattleEnd& end) {
    SettleActivityFight(player, request, end.winTeam == 1);
  });
  return {.stamina = *player.summoner.stamina, .roomguid = room.guid, .room_server_id = room.serverId};
}

}  // namespace

activityInfo LanternExchange::Info() const {
  constexpr int exchange = 8;
  const activityExchange offer{.configid = exchangeOffer,
                               .title = Translated("纸灯签"),
                               .desc = Translated("灯谜的彩头。可以召唤一位英雄。"),
                               .limit = exchangeLimit,
                               .costitems = {{lanternSlip, exchangeCost}},
                               .rewarditems = {{CommonEnum::NormalRaffle, 1}}};
  return {.id = id,
          .activityData = activityData{.id = id, .parameters = {exchangeOffer, made}},
          .activitySets = activitySets{.id = id,
                                       .name = Translated("花灯筹兑换"),
                                       .type = exchange,
                                       .desc = Translated("在上元灯会赢得的花灯筹，可以在那里换成奖励。"),
                                       .activityExchanges = {offer}}};
}

void LanternExchange::Trade(Player& player, const GameMessage_CGGetActivityRewards& request) {
  LanternExchange& state = player.State<LanternExchange>();
  const bool offered = request.param == exchangeOffer && request.num >= 1 && request.num <= exchangeLimit - state.made;
  const Totals left = offered ? UseUp(player, {{lanternSlip, exchangeCost * request.num}}, 0) : std::nullopt;
  if (!left) return player.Send(GameMessage_GCGetActivityRewardsRET{.result = failed, .activityid = id});

  state.made += request.num;
  rewardsInfo won;
  GiveItem(player, CommonEnum::NormalRaffle, request.num, won);
  player.Send(GameMessage_GCGetActivityRewardsRET{
      .result = 0, .activityid = id, .rewards = rewardsdata{.normal = won}, .items = *left});
  player.Send(GameMessage_GCPushActivityDataRET{.activityInfo = {state.Info()}});
}

void AddActivityInstanceReplies(PracticeServer& server) {
  server.AtNew(Period::Day, [](Player& player) {
    rewardsInfo tickets;
    GiveItem(player, instanceTicket, RoomFor(player, instanceTicket), tickets);
    player.Send(GameMessage_GCFetchBagRET{.itemList = Belongings::Of(player).items});
  });
  server.AtNew(Period::Week, [](Player& player) {
    LanternExchange& exchange = player.State<LanternExchange>();
    if (std::exchange(exchange.made, 0) > 0)
      player.Send(GameMessage_GCPushActivityDataRET{.activityInfo = {exchange.Info()}});
  });
  server.On<GameMessage_CGEnterActivityInstance>(EnterActivityFight);
  server.On<GameMessage_CGOpenActivityInstanceExp>(OpenWatchPlace);
  server.On<GameMessage_CGGetActivityInstanceExpInfo>([](Player& player, auto&) {
    return GameMessage_GCGetActivityInstanceExpInfoRET{.buyinfo = player.State<WatchPlaces>().All()};
  });
}

}  // namespace vextor::practice
