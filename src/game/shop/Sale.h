// The terms on which the buy popup sells: an offer of a shop, or a gift pack.
#pragma once

#include <string>

#include "game/common/Refusal.h"
#include "game/shop/ServerGiftShop.h"
#include "game/shop/ServerShopItemData.h"

namespace vextor {

/// What became of a tap on the buy button. A refusal has told the player why.
enum class Purchase {
  Sent,
  Refused,   ///< the popup stays for another try
  Hopeless,  ///< currency or room is lacking
};

class Sale {
 public:
  virtual ~Sale() = default;

  virtual OfferPrice UnitPrice() const = 0;

  /// The most that the purse and the limit allow; bags do not count. 0 for what costs nothing.
  virtual int GetMaxNum() const = 0;

  /// Why the player, who has chosen `count`, gets no more.
  virtual Refusal WhyNoMore(int count) const = 0;

  virtual Purchase Buy(int count) const = 0;

 protected:
  int Affordable(const PurchaseLimit& limit) const;
  bool CanPayAndCarry(int count, const std::vector<BoxShowItem>& contents) const;
};

class GoodsSale : public Sale {
 public:
  explicit GoodsSale(GoodsPtr goods) : goods(std::move(goods)) {}

  /// The same offer among the goods that the shop has now; null if it has gone.
  GoodsPtr Renewed() const;

  OfferPrice UnitPrice() const override { return goods->UnitPrice(); }
  int GetMaxNum() const override { return Affordable(goods->limit()); }
  Refusal WhyNoMore(int count) const override;
  Purchase Buy(int count) const override;

  const GoodsPtr goods;
};

/// Of a pack that has its row.
class GiftSale : public Sale {
 public:
  explicit GiftSale(GiftPtr gift) : gift(std::move(gift)) {}

  /// It is listed, but its sale has yet to begin, or to begin again.
  bool Waits() const;

  OfferPrice UnitPrice() const override;
  int GetMaxNum() const override { return Waits() || gift->data.Price < 1 ? 0 : Affordable(gift->limit()); }
  Refusal WhyNoMore(int count) const override;
  Purchase Buy(int count) const override;

  const GiftPtr gift;
};

// What the popups ShopItemBuyWindow and ShopGiftItemBuyWindow are opened with.
struct ShopItemBuyWindowArgs {
  GoodsPtr shopItem;
};
struct ShopGiftItemBuyWindowArgs {
  GiftPtr shopItem;
};

}  // namespace vextor
