// Putting equipment on, taking it off and selling it.
#include "game/common/CommonEnum.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ServerEquipData.h"
#include "game/hero/HeroEnums.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Replies.h"

namespace vextor::practice {
namespace {

constexpr int noSuchPiece = 1;

GameMessage_GCEquipEquipRET PutPieceOn(Player& player, const GameMessage_CGEquipEquip& request) {
  Belongings& own = Belongings::Of(player);
  equipInfo* piece = own.FindPiece(request.equip_guid);
  HeroInfo* hero = own.FindHero(request.hero_guid);
  if (!piece || !hero || piece->equip_hero_guid != 0) return {.result = noSuchPiece};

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
  if (!hero) return {.result = noSuchPiece};
  piece->equip_hero_guid = 0;
  own.Dress(*hero);
  return {.optequip = *piece, .hero = *hero};
}

GameMessage_GCSellEquipRET SellPieces(Player& player, const GameMessage_CGSellEquip& request) {
  Belongings& own = Belongings::Of(player);
  GameMessage_GCSellEquipRET reply;
  int gold = 0;
  for (const int64_t guid : request.equip_guid) {
    const equipInfo* piece = own.FindPiece(guid);
    if (!piece || piece->equip_hero_guid != 0) continue;
    gold += ValueOf(ServerEquipData(*piece).LevelUpCost(), &EquipLevelUpCostData::sellnum);
    reply.optequip.push_back(*piece);
    std::erase_if(own.items, [guid](const itemInfo& item) { return item.equip->guid == guid; });
  }
  if (reply.optequip.empty()) return {.result = noSuchPiece};
  Earn(player, CommonEnum::GoldId, gold);
  reply.rewards.Edit().normal.Edit().items.push_back({.id = CommonEnum::GoldId, .nums = gold});
  return reply;
}

}  // namespace

void AddEquipmentReplies(PracticeServer& server) {
  server.On<GameMessage_CGEquipEquip>(PutPieceOn);
  server.On<GameMessage_CGUnEquipEquip>(TakePieceOff);
  server.On<GameMessage_CGSellEquip>(SellPieces);
}

}  // namespace vextor::practice
