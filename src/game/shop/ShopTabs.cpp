#include "game/shop/ShopTabs.h"

#include <map>

#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerMonthCard.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ServerGiftShop.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/shop/ShopTables.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

ShopKind KindOfShop(const ShopData& shop) {
  switch (shop.shopclienttype) {
    case 1: return ShopKind::Skins;
    case 2: return ShopKind::Charge;
    case 3: return ShopKind::Secret;
  }
  // Beside the gifts their group may hold ordinary shops.
  if (shop.shopname == GiftPackID && (shop.shoptag == GiftSecond || ShopsOfGroup(GiftPackID).size() == 1))
    return ShopKind::Gifts;
  return shop.shoptype == SHOP_TYPE_RANDOM ? ShopKind::RandomGoods : ShopKind::Goods;
}

std::vector<const ShopData*> OpenShops() {
  return RowsWhere(Table<ShopDataSet>().shopList, [](const ShopData& shop) { return !ShopIsLock(shop); });
}

bool ShopIsLock(const ShopData& shop) { return !HasReached(shop.playerlvlimit, shop.battlelvlimit); }

std::vector<int> OpenShopGroups() {
  std::map<std::pair<bool, int>, int> byPlace;
  for (const ShopData* shop : OpenShops()) {
    const bool secret = KindOfShop(*shop) == ShopKind::Secret;
    if (secret && !Mirror<ServerSecretShopData>().IsHaveSecretShop()) continue;
    byPlace[{!secret, shop->order / 10}] = shop->shopname;
  }
  std::vector<int> groups;
  for (const auto& [place, group] : byPlace) groups.push_back(group);
  return groups;
}

std::vector<const ShopData*> ShopsOfGroup(int group) {
  std::vector<const ShopData*> shops = OpenShops();
  std::erase_if(shops, [group](const ShopData* shop) { return shop->shopname != group; });
  std::ranges::stable_sort(shops, {}, &ShopData::order);
  return shops;
}

bool RewardWaitsInShop(int tag) {
  switch (tag) {
    case WelfareId: return Mirror<ServerAccumulateRecharge>().AnyRewardWaits();
    case MonthCardId: return Mirror<ServerMonthCard>().AnyRewardWaits();
    case GiftSecond: return Mirror<ServerGiftShop>().IsGetFreeDayGift();
    default: return false;
  }
}

}  // namespace vextor
