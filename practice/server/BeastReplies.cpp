// Feeding guardian beasts, raising their parts, choosing their cores and converting their materials.
#include "game/beast/BeastGrowth.h"
#include "game/beast/BeastMessages.h"
#include "game/common/CommonEnum.h"
#include "practice/server/Attributes.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

GodBeastInfo* OwnBeast(Player& player, int64_t guid) {
  auto& beasts = Belongings::Of(player).godBeasts;
  const auto found = std::ranges::find(beasts, guid, &GodBeastInfo::guid);
  return found == beasts.end() ? nullptr : &*found;
}

Totals RaiseBeastPart(Player& player, GodBeastInfo& beast, int slot) {
  const auto parts = BeastSlot::PartsOf(GodBeast(beast));
  const BeastSlot* part = RowAt(parts, int64_t{slot} - 1);
  if (!part || part->state != BeastSlot::State::Normal) return std::nullopt;
  std::vector<materialInfo> price = part->Cost();
  int gold = 0;
  if (!price.empty() && price.back().id == CommonEnum::GoldId) {
    gold = price.back().num;
    price.pop_back();
  }
  const Totals totals = UseUp(player, price, gold);
  if (!totals) return std::nullopt;
  ++beast.equip_levels.at(slot - 1);
  ReckonAttributes(beast);
  return totals;
}

GameMessage_GCGodBeastLevelUpRET RaiseOnePart(Player& player, const GameMessage_CGGodBeastLevelUp& request) {
  GodBeastInfo* beast = OwnBeast(player, request.godbeastguid);
  const Totals totals = beast ? RaiseBeastPart(player, *beast, request.equipslot) : std::nullopt;
  if (!totals) return {.result = beast ? noItem : failed};
  return {.godbeastguid = *beast->guid, .equipslot = *request.equipslot, .info = *beast, .items = *totals};
}

/// In turn, for as long as any can be paid.
GameMessage_GCOneKeyGodBeastEquipLevelUpRET RaiseAllParts(Player& player,
                                                          const GameMessage_CGOneKeyGodBeastEquipLevelUp& request) {
  GodBeastInfo* beast = OwnBeast(player, request.godbeastguid);
  std::map<int, itemInfo> totals;
  for (bool risen = beast != nullptr; std::exchange(risen, false);) {
    for (const int slot : {GBES_Slot1, GBES_Slot2, GBES_Slot3}) {
      const Totals paid = RaiseBeastPart(player, *beast, slot);
      if (!paid) continue;
      for (const itemInfo& item : *paid) totals[item.id] = item;
      risen = true;
    }
  }
  if (totals.empty()) return {.result = beast ? noItem : failed};
  GameMessage_GCOneKeyGodBeastEquipLevelUpRET reply{.info = *beast};
  for (const auto& [id, item] : totals) reply.items.push_back(item);
  return reply;
}

/// Up to the next level at most.
GameMessage_GCAddGodBeastExpRET FeedBeast(Player& player, const GameMessage_CGAddGodBeastExp& request) {
  GodBeastInfo* beast = OwnBeast(player, request.godbeastguid);
  if (!beast) return {.result = failed};
  const GodBeast before(*beast);
  const int64_t food = std::min<int64_t>(BeastExpMissing(before), *player.summoner.token_7);
  if (BeastSlot::BodyOf(before).state == BeastSlot::State::Max || !Pay(player, CommonEnum::GodBeastExpCurrency, food))
    return {.result = failed};

  GameMessage_GCAddGodBeastExpRET reply;
  beast->exp += food;
  if (food == BeastExpMissing(before)) {
    beast->level += 1;
    beast->exp = 0;
    ReckonAttributes(*beast);
    if (const int opened = OpenCores(*beast)) reply.unlockcoreslot = opened;
  }
  reply.heroattrinfo = HeroAttrInfo{.godbeasts = {*beast}};
  return reply;
}

GameMessage_GCSelectCoreRET PutCoreInUse(Player& player, const GameMessage_CGSelectCore& request) {
  GodBeastInfo* beast = OwnBeast(player, request.godbeastguid);
  if (!beast || request.coreid < 1 || CoreLevel(GodBeast(*beast), request.coreid - 1) < 1) return {.result = failed};
  beast->select_core = *request.coreid;
  return {.godbeastguid = *beast->guid, .info = *beast};
}

GameMessage_GCGodBeastMaterialCombineRET ConvertBeastMaterial(Player& player,
                                                              const GameMessage_CGGodBeastMaterialCombine& request) {
  const auto* recipe = Table<GodbeastDataSet>().GetGodbeastMaterialData(request.combinetype);
  if (!recipe) return {.result = failed};
  const Totals totals =
      Convert(player, {recipe->compMaterial, recipe->compMaterialNum},
              {recipe->targetMaterial, recipe->targetMaterialNum}, recipe->payNum, request.combinenum);
  if (!totals) return {.result = noItem};
  return {.combinetype = recipe->id, .items = *totals};
}

}  // namespace

void AddBeastReplies(PracticeServer& server) {
  server.On<GameMessage_CGGodBeastLevelUp>(RaiseOnePart);
  server.On<GameMessage_CGOneKeyGodBeastEquipLevelUp>(RaiseAllParts);
  server.On<GameMessage_CGAddGodBeastExp>(FeedBeast);
  server.On<GameMessage_CGSelectCore>(PutCoreInUse);
  server.On<GameMessage_CGGodBeastMaterialCombine>(ConvertBeastMaterial);
}

}  // namespace vextor::practice
