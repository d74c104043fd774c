// The shop that the player has open. Each reply with a shop's goods puts a new one into Mirror<OpenShop>().
#pragma once

#include "game/shop/ServerShopItemData.h"

namespace vextor {

class ServerShopData {
 public:
  ServerShopData(int id, int64_t nextRefresh, int refreshes);

  /// For a tab whose goods do not come from the server.
  explicit ServerShopData(const ShopData& row) : ServerShopData(row.id, 0, 0) {}

  /// An ordinary shop with a fixed range sorts them; the others keep the server's order.
  void SetGoods(const std::vector<shopItem>& records);

  /// Replaces the offer of that id and returns the new one; null when there is none.
  GoodsPtr SetGoods(const shopItem& record);

  /// The first offer that delivers that item, or null.
  GoodsPtr GetGoods(int materialId) const;

  /// The same for a skin that is on sale now, if only at its full price.
  GoodsPtr GetSkinOnSale(int skinId) const;

  /// The price of the next refresh; null when the table has none.
  const RandomShopRefreshData* GetRefreshData() const {
    return Table<ShopDataSet>().GetRandomShopRefresh(refreshCount);
  }

  static void SortList(std::vector<GoodsPtr>& offers);

  /// The skins among them that are on sale.
  static std::vector<GoodsPtr> GetFashionItem(std::vector<GoodsPtr> offers);

  int shopId;
  DateTime refreshTime;      ///< when the goods change by themselves
  DateTime dayEnd;           ///< what is limited by the day can then be had again
  int refreshCount;          ///< how often the player has paid for new ones
  const ShopData* shopData;  ///< null when the table does not know the shop; nor are its goods known then
  std::vector<GoodsPtr> itemList;

 private:
  GoodsPtr NewOffer(const shopItem& record) const;
};

struct OpenShop {
  std::shared_ptr<ServerShopData> data;  ///< null before the first has been opened
};

/// With `refresh`, it pays for new goods.
void SendMsgShopInfo(int id, bool refresh);

/// Buys from the open shop. `moneyIndex` is 0 for the offer's first price, 1 for its second.
void SendMsgShopBuy(int itemid, int num, int version, int moneyIndex);

}  // namespace vextor
