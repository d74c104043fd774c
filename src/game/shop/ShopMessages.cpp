#include "game/shop/ShopMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ShopMessages() {
  return Family<ShopType, ShopRefreshType, GoodsStyle, LimitBuyType, GoodsState, SecretShopLevel, SecretShopStatus,
                shopItem, GameMessage_CGShopInfo, GameMessage_GCShopInfoRET, GameMessage_CGShopBuy,
                GameMessage_GCShopBuyRET, GameMessage_CGShopRefresh, GameMessage_GCShopRefreshRET,
                GameMessage_CGCurrencyExchange, GameMessage_GCCurrencyExchangeRET, SecretShopData,
                GameMessage_CGSecretShopInfo, GameMessage_GCSecretShopInfoRET, GameMessage_CGSecretShopBuy,
                GameMessage_GCSecretShopBuyRet>();
}

}  // namespace vextor
