#include "game/rewards/Gains.h"

#include "framework/network/Unprompted.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/player/ServerDataManager.h"
#include "game/rewards/BagRoom.h"
#include "game/rewards/RewardPopups.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

void AddRewardItem(const itemInfo& item) {
  if (Table<MaterialDataSet>().GetCurrencyTableData(item.id)) return;
  if (item.buff.Has()) {
    const Unprompted byItself;
    ServerBuffData::RequireData();
  }
  ServerBagData& bag = Mirror<ServerBagData>();
  if (!item.equip.Has()) return bag.AddItem(item);
  bag.UpdateEquip(item.equip);
  bag.AddNewEquip(item.equip->guid);
}

}  // namespace

void AddReward(const rewardsdata& reward) {
  AddRewardInfo(reward.normal);
  AddRewardInfo(reward.extra);
}

void AddRewardInfo(const rewardsInfo& rewards) {
  const auto& items = rewards.items;
  for (const itemInfo& item : items) AddRewardItem(item);
  const bool pieces = std::ranges::any_of(items, [](const itemInfo& item) { return item.equip.Has(); });
  if (pieces && CheckEquipsBag()) Windows().ShowPopWarningByIndex("EQUIP_BAG_FULL");
  for (const GodBeastInfo& beast : rewards.godbeasts) Mirror<ServerHeroData>().UpdateGodBeastInfo(beast);
  Mirror<ServerHeroData>().AddNormalHero(rewards.heroes);
  if (!rewards.heroes.empty() && CheckHeroesBag()) Windows().ShowPopWarningByIndex("HERO_BAG_FULL");
  NoticeCenter::Instance().SetUpdate();
}

void ShowAndAddReward(const rewardsdata& reward) {
  ShowRewardWarning(reward);
  AddReward(reward);
}

void SettleEquips(const std::vector<equipInfo>& pieces, int optEquipType) {
  if (optEquipType == OET_EQUIP_DESTORY) Mirror<ServerBagData>().RemoveEquipList(pieces);
  if (optEquipType == OET_EQUIP_UNEQUIP) Mirror<ServerBagData>().UpdateEquipList(pieces);
}

void UpdataItem(const std::vector<itemInfo>& items) {
  for (const itemInfo& item : items) Mirror<ServerBagData>().SetItem(item);
}

}  // namespace vextor
