// How the rows of the shop table become the tabs of the shop page. Shops of one `shopname` are a group.
#pragma once

#include <vector>

namespace vextor {

struct ShopData;

/// The groups and tags that the client knows. They are the ids of their titles too.
enum ShopKey : int {
  ChargeShopId = 9100010,
  RechargeId = 9100011,
  ExchangeId = 9100012,
  MonthCardId = 9100013,
  GiftPackID = 9100014,
  GiftSecond = 9100016,
  WelfareId = 9100017,
  SecretShopID = 9100018,
};

enum class ShopKind {
  Goods,
  RandomGoods,
  Skins,
  Gifts,
  Secret,
  Charge,  ///< drawn from tables; its tag says which
};
ShopKind KindOfShop(const ShopData& shop);

/// The player has yet to come so far.
bool ShopIsLock(const ShopData& shop);

/// The groups that have an unlocked shop, in the order of their tabs. The secret shop stands first while it is open.
std::vector<int> OpenShopGroups();

/// The unlocked ones, in the order of their tabs.
std::vector<const ShopData*> ShopsOfGroup(int group);

}  // namespace vextor
