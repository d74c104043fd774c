// Putting equipment on, taking it off, strengthening and selling it.
#include "game/bag/ServerEquipData.h"
#include "game/common/CommonEnum.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/Strengthening.h"
#include "game/hero/HeroEnums.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

GameMessage_GCEquipEquipRET PutPieceOn(Player& player, const GameMessage_CGEquipEquip& request) {
  Belongings& own = Belongings::Of(player);
  equipInfo* piece = own.FindPiece(request.equip_guid);
  HeroInfo* hero = own.FindHero(request.hero_guid);
  if (!piece || !hero || piece->equip_hero_guid != 0) return {.result = failed};

  GameMessage_GCEquipEquipRET reply{.optequiptype = *request.optequiptype};
  const auto placeOf = [](const equipInfo& of) {
    const ServerEquipData described(of);
    return std::pair(described.type(), described.part());
  };
  for (const equipInfo& worn : hero->equipList) {
    equipInfo* displaced = placeOf(worn) == placeOf(*piece) ? own.FindPiece(worn.guid) : nullptr;
    if (!displaced) continue;
    displaced->equip_hero_guid = 0;
    reply.impactequip = *displaced;
  }
  piece->equip_hero_guid = *hero->guid;
  own.Dress(*hero);
  reply.optequip = *piece;
  reply.hero = *hero;
  return reply;
}

GameMessage_GCUnEquipEquipRET TakePieceOff(Player& player, const GameMessage_CGUnEquipEquip& request) {
  Belongings& own = Belongings::Of(player);
  equipInfo* piece = own.FindPiece(request.equip_guid);
  HeroInfo* hero = piece ? own.FindHero(piece->equip_hero_guid) : nullptr;
  if (!hero) return {.result = failed};
  piece->equip_hero_guid = 0;
  own.Dress(*hero);
  return {.optequip = *piece, .hero = *hero};
}

/// Every third level brings a further attribute, or raises the first.
void RaisePiece(equipInfo& piece, const LevelProjection& reached) {
  for (; piece.level < std::min(reached.level, EquipMaxLevel()); piece.level += 1) {
    const std::string_view hint = SubAttrHint::Of(ServerEquipData(piece)).page;
    if (hint == "add") piece.sub_attr.push_back({0, ATE_CRIRATE, AADDTYPE_PRE, 2});
    if (hint == "strengthen") piece.sub_attr[0].value += 2;
  }
  piece.exp = piece.level < EquipMaxLevel() ? static_cast<int>(reached.exp) : 0;
  equipAttr& main = piece.main_attr.Edit();
  main.value = Table<EquipDataSet>().GetEquipAttrLevelUp(main.propertytype, main.addtype, piece.level, piece.star);
}

/// Without any feed it is one level for gold, which never fails here.
GameMessage_GCLevelUpEquipRET StrengthenPiece(Player& player, const GameMessage_CGLevelUpEquip& request) {
  Belongings own = Belongings::Of(player);  // kept once it is paid for
  GameMessage_GCLevelUpEquipRET reply;
  std::vector<EquipPtr> feed;
  for (const int64_t guid : request.feedequips) {
    const std::optional<equipInfo> eaten = own.TakeSparePiece(guid);
    if (!eaten) return {.result = failed};
    reply.impactequip.push_back(*eaten);
    feed.push_back(std::make_shared<ServerEquipData>(*eaten));
  }
  for (const FeedEquip& material : request.feeditems) {
    const auto stack = std::ranges::find(own.items, *material.id, [](const itemInfo& item) { return *item.id; });
    if (stack == own.items.end() || material.num < 1 || *stack->nums < *material.num) return {.result = failed};
    stack->nums = *stack->nums - *material.num;
    reply.items.push_back(*stack);
    feed.insert(feed.end(), *material.num, std::make_shared<ServerEquipData>(*stack));
  }

  equipInfo* piece = own.FindPiece(request.equip_guid);
  if (!piece) return {.result = failed};
  const EquipPtr before = std::make_shared<ServerEquipData>(*piece);
  if (!Pay(player, CommonEnum::GoldId, FeedGoldOf(feed.empty() ? std::vector{before} : feed)))
    return {.result = failed};
  RaisePiece(*piece, feed.empty() ? LevelProjection{before->level() + 1} : ProjectStrengthening(*before, feed));
  reply.optequip = *piece;
  if (HeroInfo* wearer = own.FindHero(piece->equip_hero_guid)) {
    own.Dress(*wearer);
    reply.hero = *wearer;
  }
  Belongings::Of(player) = own;
  return reply;
}

GameMessage_GCSellEquipRET SellPieces(Player& player, const GameMessage_CGSellEquip& request) {
  Belongings& own = Belongings::Of(player);
  GameMessage_GCSellEquipRET reply;
  int gold = 0;
  for (const int64_t guid : request.equip_guid) {
    const std::optional<equipInfo> piece = own.TakeSparePiece(guid);
    if (!piece) continue;
    gold += ValueOf(ServerEquipData(*piece).LevelUpCost(), &EquipLevelUpCostData::sellnum);
    reply.optequip.push_back(*piece);
  }
  if (reply.optequip.empty()) return {.result = failed};
  Earn(player, CommonEnum::GoldId, gold);
  reply.rewards.Edit().normal.Edit().items.push_back({.id = CommonEnum::GoldId, .nums = gold});
  return reply;
}

}  // namespace

void AddEquipmentReplies(PracticeServer& server) {
  server.On<GameMessage_CGEquipEquip>(PutPieceOn);
  server.On<GameMessage_CGUnEquipEquip>(TakePieceOff);
  server.On<GameMessage_CGLevelUpEquip>(StrengthenPiece);
  server.On<GameMessage_CGSellEquip>(SellPieces);
}

}  // namespace vextor::practice
