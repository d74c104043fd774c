#include "game/shop/ShopMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily ShopMessages() {
  return Family<ShopType, ShopRefreshType, GoodsStyle, LimitBuyType, GoodsState, SecretShopLevel, SecretShopStatus,
                shopItem, GameMessage_CGShopInfo, GameMessage_GCShopInfoRET, GameMessage_CGShopBuy,
                GameMessage_GCShopBuyRET, GameMessage_CGShopRefresh, GameMessage_GCShopRefreshRET, SecretShopData,
                GameMessage_CGSecretShopInfo, GameMessage_GCSecretShopInfoRET, GameMessage_CGSecretShopBuy,
                GameMessage_GCSecretShopBuyRet, GiftPackData, GameMessage_CGGiftShopInfo, GameMessage_GCGiftShopInfoRET,
                GameMessage_CGGiftPackShopBuy, GameMessage_GCGiftPackShopBuyRet, GameMessage_CGRMBGiftGet,
                GameMessage_GCRMBGiftGetRet>();
}

}  // namespace vextor
