// How the rows of the shop table become the tabs of the shop page. Shops of one `shopname` are a group.
#pragma once

#include <vector>

namespace vextor {

struct ShopData;

/// Groups, and the tag of the gift packs, that the client knows. They are the ids of their titles too.
enum ShopKey : int {
  ChargeShopId = 9100010,
  GiftPackID = 9100014,
  GiftSecond = 9100016,
  SecretShopID = 9100018,
};

enum class ShopKind {
  Goods,
  RandomGoods,
  Skins,
  Gifts,
  Secret,
  Charge,  ///< its ChargeShopTag says which
};
ShopKind KindOfShop(const ShopData& shop);

/// The unlocked shops, in the order of the table.
std::vector<const ShopData*> OpenShops();

/// The player has yet to come so far.
bool ShopIsLock(const ShopData& shop);

/// The groups that have an unlocked shop, in the order of their tabs. The secret shop stands first while it is open.
std::vector<int> OpenShopGroups();

/// Those of them that are in the group, in the order of their tabs.
std::vector<const ShopData*> ShopsOfGroup(int group);

/// Whether something that the player has paid for, or may have for nothing, waits in the shop of that tag.
bool RewardWaitsInShop(int tag);

}  // namespace vextor
