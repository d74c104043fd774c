#include "game/shop/ShopTabs.h"

#include <map>

#include "game/player/ServerDataManager.h"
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

bool ShopIsLock(const ShopData& shop) { return !HasReached(shop.playerlvlimit, shop.battlelvlimit); }

std::vector<int> OpenShopGroups() {
  std::map<std::pair<bool, int>, int> byPlace;
  for (const ShopData& shop : Table<ShopDataSet>().shopList) {
    const bool secret = KindOfShop(shop) == ShopKind::Secret;
    if (ShopIsLock(shop) || (secret && !Mirror<ServerSecretShopData>().IsHaveSecretShop())) continue;
    byPlace[{!secret, shop.order / 10}] = shop.shopname;
  }
  std::vector<int> groups;
  for (const auto& [place, group] : byPlace) groups.push_back(group);
  return groups;
}

std::vector<const ShopData*> ShopsOfGroup(int group) {
  auto shops = RowsWhere(Table<ShopDataSet>().shopList,
                         [group](const ShopData& shop) { return shop.shopname == group && !ShopIsLock(shop); });
  std::ranges::stable_sort(shops, {}, &ShopData::order);
  return shops;
}

}  // namespace vextor
