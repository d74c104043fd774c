/*
 * Answers the requests about relics, from wearing and improving them to buying them in a secret
 * area's shop. Two states are at work: the role's RelicChest, which outlives a run, and the room
 * record of the present SecretRun, which shows the worn relics, the curses and the offer.
 * FurnishWithRelics has to fill that record before the room is used, because the shop's handlers
 * work on its first offer. Whatever costs money is checked first, paid next and only then entered
 * in chest, bag or offer, so a refusal changes nothing.
 */
#include "practice/server/Relics.h"

#include "game/common/CommonEnum.h"
#include "game/secretarea/Relic.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/SecretRun.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/ShopReplies.h"

namespace vextor::practice {
namespace {

constexpr int32_t noSecretMoney = static_cast<int32_t>(ImproveResult::NoMoney);
constexpr int seasonsCurses[] = {901, 902, 903};
constexpr int secretLevels = 3;

/// A teammate, whom the computer plays, wears what a new role does.
std::vector<HalidomBoxData> RelicBoxesOf(const SecretRun& run) {
  std::vector<HalidomBoxData> boxes;
  for (const BattlePlayerInfo& member : run.room.battlePlayers) {
    // An untouched chest wears 101 in its first slot and leaves the other five empty.
    const RelicChest chest = member.guid == run.player.summoner.guid ? run.player.State<RelicChest>() : RelicChest{};
    boxes.push_back({.playerguid = *member.guid, .halidombox = chest.Equipped()});
  }
  return boxes;
}

GameMessage_GCSecretAreaInfoRET TellSecretProgress(Player& player, const GameMessage_CGSecretAreaInfo&) {
  const auto& chest = player.State<RelicChest>();
  const auto& progress = player.State<SecretProgress>();
  // The parentheses of the two vectors matter: maplist gets the same map three times, where braces
  // would give the two numbers themselves.
  return {.halidomlist = chest.relics,
          .halidombox = chest.Equipped(),
          .difficulty = progress.cleared,
          .cursehalidomlist = std::vector(std::begin(seasonsCurses), std::end(seasonsCurses)),
          .maplist = std::vector(secretLevels, SecretRun::mapId),
          .rewardbox = progress.rewardBox};
}

void EquipRelics(Player& player, const GameMessage_CGSecretAreaEquipHalidom& request) {
  auto& chest = player.State<RelicChest>();
  // A fresh set, all zero, so a short list empties the slots it leaves out, and a refusal halfway
  // keeps the old ones.
  decltype(chest.slots) slots{};
  for (size_t slot = 0; slot < std::min(slots.size(), request.halidombox.size()); ++slot) {
    const int id = request.halidombox[slot].id;
    // 0 empties a slot and may repeat; any other id must be in the chest and not in an earlier
    // slot. 101, 0, 102 passes, 101, 101 fails.
    if (id != 0 && (!chest.Find(id) || std::ranges::count(slots, id) > 0))
      return player.Send(GameMessage_GCSecretAreaEquipHalidomRET{.result = failed});
    slots[slot] = id;
  }
  chest.slots = slots;
  player.Send(GameMessage_GCSecretAreaEquipHalidomRET{.inroom = *request.inroom, .halidombox = chest.Equipped()});

  // Within a run the room's record is brought up to date too, or it would still hold the earlier
  // relics.
  SecretRun* run = request.inroom ? SecretRun::Of(player) : nullptr;
  if (!run) return;
  run->room.playerhalidombox = RelicBoxesOf(*run);
  player.Send(GameMessage_RCHalidomBoxUpdateRET{.countdown = run->SecondsLeft(),
                                                .playerhalidombox = run->room.playerhalidombox});
}

GameMessage_GCSecretAreaLevelUpHalidomRET ImproveRelic(Player& player,
                                                       const GameMessage_CGSecretAreaLevelUpHalidom& request) {
  auto& chest = player.State<RelicChest>();
  HalidomData* owned = chest.Find(request.halidomid);
  const auto relic = owned ? Relic::Of(*owned) : std::nullopt;
  if (!relic) return {.result = failed};
  const ImproveResult result = relic->ResultOfImproving(player.summoner.token_5);
  // Pay stands last, so an improvement that is refused costs nothing.
  if (result != ImproveResult::Done || !Pay(player, CommonEnum::SecretAreaCurrency, relic->Price()))
    return {.result = static_cast<int32_t>(result)};

  if (relic->WearsOut()) {
    owned->times = relic->Uses() + 1;
  } else {
    owned->level = relic->Level() + 1;
  }
  return {.halidomid = *request.halidomid, .halidomlist = chest.relics, .halidombox = chest.Equipped()};
}

// The shop

/// Of what the room has, but for the relics that the player owns. Each new offer costs more.
SecretAreaShopInfo OfferOf(const SecretRun& run, int refreshes) {
  SecretAreaShopInfo offer{
      .secretroomid = run.Place().id, .refreshtime = refreshes, .playerguid = *run.player.summoner.guid};
  const auto& stock = run.Content();
  // With content_params_1 at 20 the first refresh costs 20, the second 40 and the third 60.
  offer.shoprefreshcost = stock.content_params_1 * (refreshes + 1);
  offer.maxrefreshtime = stock.content_params_2;
  // A copy, since the owned relics are struck out of it while the table's row stays whole.
  std::vector<int> relics = stock.content_shop_halidom;
  std::erase_if(relics, [&](int id) { return run.player.State<RelicChest>().Find(id) != nullptr; });
  offer.goods = Shelf(relics, refreshes);
  offer.items = Shelf(stock.content_shop_item, refreshes);
  return offer;
}

GameMessage_RCSecretAreaRefreshShopRET RefreshOffer(Player& player, const GameMessage_CRSecretAreaRefreshShop&) {
  SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_SHOP);
  if (!run) return {.result = wrongSecretRoom};
  SecretAreaShopInfo& offer = run->room.shopinfo.front();
  // Kept before the offer is replaced: the reply names what was just paid, while the new offer
  // already holds the next price.
  const int price = offer.shoprefreshcost;
  if (*offer.refreshtime >= *offer.maxrefreshtime) return {.result = soldOut};
  if (!Pay(player, CommonEnum::SecretAreaCurrency, price)) return {.result = noSecretMoney};
  offer = OfferOf(*run, offer.refreshtime + 1);
  return {.shoprefreshcost = price, .shopinfo = offer};
}

GameMessage_RCSecretAreaBuyHalidomRET SellRelic(SecretRun& run, int id) {
  auto& goods = run.room.shopinfo.front().goods;
  const auto* row = Table<SecretareaDataSet>().GetHalidom(id);
  if (!row || std::ranges::count(goods, id) == 0) return {.result = soldOut};
  if (!Pay(run.player, CommonEnum::SecretAreaCurrency, row->price)) return {.result = noSecretMoney};
  std::erase(goods, id);
  const Relic relic(*row);
  const HalidomData bought{.id = id, .times = relic.WearsOut() ? relic.Uses() : 0};
  // The records may move in memory here, so a pointer from Find does not outlast this.
  run.player.State<RelicChest>().relics.push_back(bought);
  return {.halidom = bought, .type = HalidomBuyType_Halidom};
}

/// Into the first free slot, unless the player has named one.
GameMessage_RCSecretAreaBuyHalidomRET SellBattleItem(SecretRun& run, int id, int slot) {
  auto& items = run.room.shopinfo.front().items;
  const auto* row = Table<SecretareaDataSet>().GetSecretItem(id);
  if (!row || std::ranges::count(items, id) == 0) return {.result = soldOut};
  // Slots count from 1, and -1 marks a free one. A bag of 7, -1, -1 gives 2; a full bag of three
  // gives 4, which the next check refuses. A slot that the player names is overwritten, whatever
  // it holds.
  if (slot == 0) slot = std::ranges::find(run.items, -1) - run.items.begin() + 1;
  if (slot < 1 || slot > std::ssize(run.items)) return {.result = bagFull};
  if (!Pay(run.player, CommonEnum::SecretAreaCurrency, row->price)) return {.result = noSecretMoney};
  std::erase(items, id);
  run.items[slot - 1] = id;
  return {.type = HalidomBuyType_Item, .itemid = id, .newindex = slot};
}

GameMessage_RCSecretAreaBuyHalidomRET SellSecretGoods(Player& player,
                                                      const GameMessage_CRSecretAreaBuyHalidom& request) {
  SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_SHOP);
  if (!run) return {.result = wrongSecretRoom};
  return request.itemid.Has() ? SellBattleItem(*run, request.itemid, request.delindex)
                              : SellRelic(*run, request.halidomid);
}

}  // namespace

// Null for an id the chest lacks. The pointer holds until a relic is added or removed.
HalidomData* RelicChest::Find(int relicId) {
  const auto found = std::ranges::find(relics, relicId, &HalidomData::id);
  return found == relics.end() ? nullptr : &*found;
}

std::vector<HalidomData> RelicChest::Equipped() const {
  std::vector<HalidomData> box;
  for (const int id : slots) {
    const auto found = std::ranges::find(relics, id, &HalidomData::id);
    // An empty slot gives a blank record, so the position in the box stays that of the slot.
    box.push_back(found == relics.end() ? HalidomData{} : *found);
  }
  return box;
}

void RelicChest::SpendUses() {
  for (int& id : slots) {
    HalidomData* worn = Find(id);
    const auto relic = worn ? Relic::Of(*worn) : std::nullopt;
    if (!relic || !relic->WearsOut()) continue;
    worn->times = relic->Uses() - 1;
    if (worn->times > 0) continue;
    // Turns the pointer back into a position. The relics behind it move up, which does not disturb
    // the loop: it walks the slots and looks each relic up anew.
    relics.erase(relics.begin() + (worn - relics.data()));
    // Otherwise the slot would name a relic that is gone.
    id = 0;
  }
}

void FurnishWithRelics(SecretRun& run) {
  run.room.playerhalidombox = RelicBoxesOf(run);
  run.room.cursehalidomlist.clear();
  for (const int id : seasonsCurses) {
    // The first ones, up to the difficulty: 2 gives 901 and 902, 3 or more gives all three.
    if (std::ssize(run.room.cursehalidomlist) < run.difficulty) run.room.cursehalidomlist.push_back({.id = id});
  }
  if (run.Place().roomtype == SECRETAREA_TYPE_SHOP) run.room.shopinfo.push_back(OfferOf(run, 0));
}

void AddRelicReplies(PracticeServer& server) {
  server.On<GameMessage_CGSecretAreaInfo>(TellSecretProgress);
  // Sends its own replies instead of returning one, since a change within a run takes two.
  server.On<GameMessage_CGSecretAreaEquipHalidom>(EquipRelics);
  server.On<GameMessage_CGSecretAreaLevelUpHalidom>(ImproveRelic);
  server.On<GameMessage_CRSecretAreaRefreshShop>(RefreshOffer);
  server.On<GameMessage_CRSecretAreaBuyHalidom>(SellSecretGoods);
}

}  // namespace vextor::practice
