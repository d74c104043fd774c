// The offer that the server makes now and then: normal goods for one currency, or those and rare ones for another.
#pragma once

#include "framework/tables/BoxShowItem.h"
#include "game/shop/ShopMessages.h"

namespace vextor {

/// What so many of an item would bring: the item itself, or what its box shows.
std::vector<BoxShowItem> BagPreview(int itemId, int count);

class ServerSecretShopData {
 public:
  /// With `needRet` false, it tells the server that the player has seen the offer.
  void SendGetSecretShopData(bool needRet);

  /// A reply without an offer changes nothing.
  void InitSecretShopDataFromServer(const GameMessage_GCSecretShopInfoRET& reply);

  /// Null takes the offer away.
  void SetServerSecretShopData(const SecretShopData* offer);
  void SetNGoods(const std::vector<itemInfo>& goods);
  void SetRGoods(const std::vector<itemInfo>& goods);

  bool IsHaveSecretShop() const;
  bool IsHaveFaceActivity() const { return IsHaveSecretShop() && view == 0; }

  /// Tells the offer from one that takes its place.
  using Terms = std::tuple<int64_t, int, int, int>;
  Terms GetTerms() const { return {endTime, level, price_n, price_r}; }

  /// Opens the offer's pop-up if the player has not seen it.
  void CheckSecretShop() const;

  /// Buys the normal goods. With `needcheck`, an offer that has rare ones too asks first which are meant.
  void GoYuanBaoBuy(bool needcheck) const;

  /// Buys the normal and the rare goods.
  void GoLingshiBuy() const;
  void OnSecretShopBuyRet(const GameMessage_GCSecretShopBuyRet& reply);

  int cfgid = 0;  ///< 1 while there is an offer, even one whose time is up
  int level = 0;  ///< above 0 it has rare goods
  int view = 0;   ///< not 0 once the player has seen it
  std::vector<itemInfo> itemlistN, itemlistR;
  int64_t endTime = 0;
  int price_n = 0, price_r = 0;

 private:
  void Buy(SecretShopLevel tier) const;
};

void SendSecretShopBuy(int level);

/// Asks with which of two currencies the secret shop's offer is paid.
void CheckSecretBuyCurrency();

}  // namespace vextor
