#include "game/rewards/BagChecks.h"

#include "framework/network/Send.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagExtension.h"
#include "game/bag/BagTables.h"
#include "game/bag/BuyEntrance.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/common/Warnings.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/hero/HeroMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/Gains.h"

namespace vextor {
namespace {

void TellOfShortage(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  const auto text = [&](std::string_view key) {
    return LocalizedDataTool::GetStringWithFormat(key, item ? LocalizedDataTool::GetString(item->name) : "");
  };
  const MaterialBuyData* way = Table<MaterialDataSet>().GetMaterialBuyData(itemId);
  if (way) {
    if (way->buyEntrance == 0) return GotoBuyEntrance(itemId);
    if (way->entranceConfirm != 0)
      return Windows().ShowWarning(text("RESOURCE_LACK_CONFIRM"), [itemId] { GotoBuyEntrance(itemId); });
    if (way->tipsonly == 0) GotoBuyEntrance(itemId);
  }
  if (way || item) Windows().ShowPopWarning(text("RESOURCE_LACK"));
}

}  // namespace

bool CheckMaterialIsFull(int itemId, int64_t count) {
  if (Mirror<ServerBagData>().GetItemCount(itemId) >= count) return true;
  TellOfShortage(itemId);
  return false;
}

BagList CheckHeroBagAndEquipBag() { return {CheckHeroesBag(), CheckEquipsBag()}; }

BagList CheckBagListForReward(std::span<const BoxShowItem> rewards) {
  const BagList full = CheckHeroBagAndEquipBag();
  BagList met{};
  for (const BoxShowItem& reward : rewards) {
    const auto [heroes, equips] = CheckItemSingle(reward.showItem, full);
    met = {met[0] || heroes, met[1] || equips};
  }
  return met;
}

BagList CheckBagBySingleItem(int itemId) { return CheckItemSingle(itemId, CheckHeroBagAndEquipBag()); }

Refusal WhyFull(BagList full) { return full[0] ? "HERO_BAG_FULL" : full[1] ? "EQUIP_BAG_FULL" : ""; }

Refusal WhyNoRoomFor(std::span<const BoxShowItem> rewards) {
  const BagList full = CheckHeroBagAndEquipBag();
  BagList met{};
  for (const BoxShowItem& reward : rewards) {
    if (const BagList one = CheckItemSingle(reward.showItem, full); AnyFull(one)) met = one;
  }
  return WhyFull(met);
}

BagList CheckItemSingle(int itemId, BagList full) {
  const DropBoxTableData* box = Table<DropDataSet>().GetDropBoxData(itemId);
  const int boxed = box ? CheckDropBox(*box, full) : -1;
  const int type = boxed != -1 ? boxed : ItemSetMsgCtrl::GetItemType(itemId);
  return {full[0] && type == ITEM_TYPE_HERO_CARD,
          full[1] && (type == ITEM_TYPE_EQUIPMENT || type == ITEM_TYPE_RANDOM_EQUIP)};
}

int CheckDropBox(const DropBoxTableData& box, BagList full) {
  const bool either = box.equiphero.find(',') != std::string::npos;
  if (either ? full[0] : box.equiphero == "hero") return ITEM_TYPE_HERO_CARD;
  if (either ? full[1] : box.equiphero == "equip") return ITEM_TYPE_EQUIPMENT;
  return -1;
}

void CheckBagList(BagList bags, Action continueStart) {
  if (!AnyFull(bags)) {
    if (continueStart) continueStart();
    return;
  }
  const BagType bag = bags[0] ? HERO_BAG : EQUIP_BAG;
  const BagList rest{false, bags[0] && bags[1]};
  ShowHeroEquiBagExtendWarning(bag, {.confirmCall = [=] { CheckBagList(rest, continueStart); },
                                     .cancelCall = [bag] { GotoBuyExternBag(bag); },
                                     .defaultCall = continueStart});
}

void ClaimIfRoom(std::span<const BoxShowItem> rewards, Action claim) {
  CheckBagList(CheckBagListForReward(rewards), std::move(claim));
}

void SendMsgBuyExtendHeroBag() { Send(GameMessage_CGExtendHeroBag{.playerguid = Mirror<ServerPlayerData>().guid()}); }
void SendMsgBuyExtendEquipBag() { Send(GameMessage_CGExtendEquipBag{.playerguid = Mirror<ServerPlayerData>().guid()}); }

}  // namespace vextor
