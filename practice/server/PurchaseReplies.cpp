// Larger bags, and the quick purchase of stamina, gold and tickets.
#include "game/account/AccountMessages.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagTables.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

template <class Reply>
Reply ExtendBag(Player& player, ExtendType bag, auto& extensions) {
  const auto& rows = Table<BagExtendDataSet>().BagExtendList;
  const auto step = std::ranges::find_if(rows, [&](const BagExtendTableData& row) {
    return row.bag_type == bag && row.min <= extensions && extensions <= row.max;
  });
  if (step == rows.end() || !Pay(player, step->cost_type, step->bag_cost)) return {.result = failed};
  extensions += 1;
  if (extensions == step->max_level) {
    player.Send(GameMessage_GCNotificationRET{
        .content = Format(Translated("{0}的行囊已经大得不能再大了！"), player.summoner.charname), .single = 1});
  }
  return {.bagnum = *extensions};
}

GameMessage_GCBuyStaminaRET BuyPortion(Player& player, const GameMessage_CGBuyStamina& request) {
  BuyTimeInfoList counts = player.summoner.buytimeslist;
  auto bought = std::ranges::find(counts.list, *request.itemid, &BuyTimeInfo::id);
  if (bought == counts.list.end()) bought = counts.list.insert(bought, {.id = *request.itemid});

  const auto& rows = Table<StaminaDataSet>().StaminaBuyList;
  const auto offer = std::ranges::find_if(rows, [&](const StaminaBuy& row) {
    return row.materialid == request.itemid && row.min <= bought->times && bought->times <= row.max;
  });
  if (offer == rows.end()) return {.result = failed};
  if (RoomFor(player, offer->materialid) < offer->manual_add) return {.result = holdsMost};
  if (!Pay(player, offer->currency, offer->price)) return {.result = failed};
  rewardsInfo gained;
  GiveItem(player, offer->materialid, offer->manual_add, gained);
  bought->times += 1;
  player.summoner.buytimeslist = counts;
  player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.buytimeslist = counts}});
  GameMessage_GCBuyStaminaRET reply{.result = 0};
  std::ranges::copy_if(Belongings::Of(player).items, std::back_inserter(reply.items),
                       [&](const itemInfo& held) { return held.id == offer->materialid; });
  return reply;
}

}  // namespace

void AddPurchaseReplies(PracticeServer& server) {
  Player& hoarder = CreateRole(server.AccountOf("hoarder"), Translated("聚宝客"));
  hoarder.summoner.level = 12;
  hoarder.summoner.currency_1 = 1280;
  hoarder.State<Habits>().fillsBags = true;

  server.On<GameMessage_CGExtendHeroBag>([](Player& player, auto&) {
    return ExtendBag<GameMessage_GCExtendHeroBagRET>(player, ETBAG_HERO, player.summoner.herobag_extendtimes);
  });
  server.On<GameMessage_CGExtendEquipBag>([](Player& player, auto&) {
    return ExtendBag<GameMessage_GCExtendEquipBagRET>(player, ETBAG_EQUIP, player.summoner.equipbag_extendtimes);
  });
  server.On<GameMessage_CGBuyStamina>(BuyPortion);
  server.AtNew(Period::Day, [](Player& player) {
    player.summoner.buytimeslist = BuyTimeInfoList{};
    player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.buytimeslist = BuyTimeInfoList{}}});
  });
}

}  // namespace vextor::practice
