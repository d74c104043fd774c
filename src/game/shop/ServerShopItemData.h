// One offer of a shop: what the player has bought of it, with its rows, and its terms by the game's clock.
#pragma once

#include <map>
#include <optional>

#include "game/shop/SaleTerms.h"
#include "game/shop/ShopMessages.h"
#include "game/shop/ShopTables.h"

namespace vextor {

/// How a skin is on sale.
enum class ShopFashionType { NOT, DISCOUNT, LIMITTIMEBUY, LIMITTIME_DISCOUNT, COMMON };

/// What one piece costs.
struct OfferPrice {
  bool operator==(const OfferPrice&) const = default;
  int Unit() const { return discount > 0 ? discount : price; }

  int currency = 0;
  int price = 0;
  int discount = 0;  ///< the lower price while a discount runs, else 0
};

/// An offer that the tables do not know has no limit, no discount and no tag.
class ServerShopItemData {
 public:
  /// The texts that tell a limit, by its type.
  static const std::map<int, std::string> LIMIT_TIP;

  /// The ShopType says in which table the offer stands.
  ServerShopItemData(const shopItem& record, int shopType);

  /// Its row and the item that it delivers; null and 0 when the tables have none.
  const GoodsRawData* goods() const { return goodsData ? goodsData->rawData : nullptr; }
  int materialId() const { return goods() ? goods()->materialid : 0; }

  PurchaseLimit limit() const;
  bool sellOut() const { return limit().SoldOut(); }
  int leftNum() const { return limit().Left(); }
  std::string numLimit() const;  ///< the limit in words

  /// As of now. `moneyIndex` is 0 for the first price, 1 for that in the second currency.
  OfferPrice UnitPrice(int moneyIndex = 0) const;
  bool isDiscount() const;
  bool isDiscountYear() const;  ///< and it lasts beyond this year
  int GetTag() const;

  /// Whether the sale has begun and not ended. An offer without these dates is always on sale.
  bool IsOnSale() const;

  /// What the clock may change of them: both prices, the tag, and whether it is on sale.
  using Terms = std::tuple<OfferPrice, OfferPrice, int, bool>;
  Terms TermsNow() const { return {UnitPrice(0), UnitPrice(1), GetTag(), IsOnSale()}; }

  /// Works `fashionType` out anew.
  void SetFashionType();

  /// Whether that moment is still ahead, despite the name.
  bool IsTimeOut(std::string_view end) const;

  /// Whether now lies between the two. One may be empty, but not both.
  bool TimeCheck(std::string_view start, std::string_view end) const;

  shopItem item;
  std::optional<GoodsData> goodsData;
  const CommonShopItem* commonItem = nullptr;  ///< only in a shop with a fixed range
  ShopFashionType fashionType = ShopFashionType::NOT;

  // What its card shows.
  int dataid = 0;    ///< of a skin
  std::string icon;  ///< an address
  int colorQuality = 0, star = 0, level = 0;

 private:
  void Describe(const GoodsRawData& row);
};
using GoodsPtr = std::shared_ptr<ServerShopItemData>;

}  // namespace vextor
