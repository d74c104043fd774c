#include "game/rewards/BagRoom.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagExtension.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

bool CheckHeroesBag() {
  return std::ssize(Mirror<ServerHeroData>().GetNormalHeroList()) >= ServerBagData::GetCurHeroBagCount();
}

bool CheckEquipsBag() {
  return std::ssize(Mirror<ServerBagData>().GetAllEquip()) >= ServerBagData::GetCurEquipBagCount();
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

}  // namespace vextor
