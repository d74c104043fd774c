// The messages of shop.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/shop/ShopEnums.h"

namespace vextor {

struct GameMessage_CGShopInfo {
  static constexpr GameMessageDefine messageId{1061};
  Required<1, int32_t> id;
  Required<2, int32_t> refresh;
  Undeclared undeclared;
};

struct shopItem {
  Required<1, int32_t> id;
  Optional<2, int32_t> buycount;
  Optional<3, int32_t> goods_version;
  Undeclared undeclared;
};

struct GameMessage_GCShopInfoRET {
  static constexpr GameMessageDefine messageId{1062};
  Required<1, int32_t> result;
  Optional<2, int32_t> id;
  Repeated<3, shopItem> shopItems;
  Optional<4, int64_t> refreshtime;
  Optional<5, int32_t> refreshMaterial;
  Optional<6, int32_t> refreshNum;
  Optional<7, int32_t> manual_refresh;
  Undeclared undeclared;
};

struct GameMessage_CGShopBuy {
  static constexpr GameMessageDefine messageId{1063};
  Required<1, int32_t> id;
  Required<2, int32_t> shopitemid;
  Required<3, int32_t> num;
  Optional<4, int32_t> goods_version;
  Optional<5, int32_t> money_index;
  Undeclared undeclared;
};

struct GameMessage_GCShopBuyRET {
  static constexpr GameMessageDefine messageId{1064};
  Required<1, int32_t> result;
  Optional<2, int32_t> id;
  Optional<3, shopItem> shopitemid;
  Optional<4, int32_t> num;
  Optional<5, rewardsdata> rewards;
  Optional<6, int32_t> moneytype;
  Optional<7, int32_t> moneynum;
  Undeclared undeclared;
};

struct GameMessage_CGShopRefresh {
  static constexpr GameMessageDefine messageId{1065};
  Optional<1, int32_t> id;
  Undeclared undeclared;
};

struct GameMessage_GCShopRefreshRET {
  static constexpr GameMessageDefine messageId{1066};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGCurrencyExchange {
  static constexpr GameMessageDefine messageId{1839};
  Optional<1, int32_t> tierid;
  Undeclared undeclared;
};

struct GameMessage_GCCurrencyExchangeRET {
  static constexpr GameMessageDefine messageId{1840};
  Optional<1, int32_t> result;
  Optional<2, int32_t> tierid;
  Optional<3, int32_t> first;
  Optional<4, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGSecretShopInfo {
  static constexpr GameMessageDefine messageId{1883};
  Optional<1, int32_t> viewtag;
  Undeclared undeclared;
};

struct SecretShopData {
  Optional<1, int32_t> level;
  Optional<2, int64_t> expirytime;
  Repeated<3, itemInfo> normalgoods;
  Repeated<4, itemInfo> raregoods;
  Optional<5, int32_t> view;
  Optional<6, int32_t> price_n;
  Optional<7, int32_t> price_r;
  Undeclared undeclared;
};

struct GameMessage_GCSecretShopInfoRET {
  static constexpr GameMessageDefine messageId{1884};
  Optional<1, int32_t> result;
  Repeated<2, SecretShopData> shopdata;
  Undeclared undeclared;
};

struct GameMessage_CGSecretShopBuy {
  static constexpr GameMessageDefine messageId{1885};
  Required<1, int32_t> level;
  Undeclared undeclared;
};

struct GameMessage_GCSecretShopBuyRet {
  static constexpr GameMessageDefine messageId{1886};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

MessageFamily ShopMessages();

}  // namespace vextor
