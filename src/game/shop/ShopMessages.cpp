#include "game/shop/ShopMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ShopMessages() {
  return Family<GoodsState, GoodsStyle, LimitBuyType, SecretShopLevel, SecretShopStatus, ShopRefreshType, ShopType,
                GameMessage_CGShopInfo, shopItem, GameMessage_GCShopInfoRET, GameMessage_CGShopBuy,
                GameMessage_GCShopBuyRET, GameMessage_CGShopRefresh, GameMessage_GCShopRefreshRET,
                GameMessage_CGCurrencyExchange, GameMessage_GCCurrencyExchangeRET, GameMessage_CGSecretShopInfo,
                SecretShopData, GameMessage_GCSecretShopInfoRET, GameMessage_CGSecretShopBuy,
                GameMessage_GCSecretShopBuyRet>();
}

}  // namespace vextor
