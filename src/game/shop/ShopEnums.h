// The kinds of shops and goods, and the limits on buying.
#pragma once

#include <cstdint>

namespace vextor {

/// Which table describes a shop's goods.
enum ShopType : int32_t {
  SHOP_TYPE_NORMAL = 0,  // CommonShopItem
  SHOP_TYPE_RANDOM = 1,  // RandomShopItem
};

/// Whether asking for a shop pays for new goods.
enum ShopRefreshType : int32_t {
  SHOPREFRESH_TYPE_YES = 1,
  SHOPREFRESH_TYPE_NO = 2,
};

/// Where the picture of goods comes from.
enum GoodsStyle : int32_t {
  GOODS_STYLE_NONE = 0,
  GOODS_STYLE_DROPBOX = 1,
  GOODS_STYLE_HERO = 2,
  GOODS_STYLE_EQUIP = 3,
  GOODS_STYLE_FASHION = 4,
};

/// The period in which purchases are counted against a limit.
enum LimitBuyType : int32_t {
  LIMITBUY_NOLIMIT = 0,
  LIMITBUY_ALWAYSLIMIT = 1,  // for all time
  LIMITBUY_DAYLIMIT = 2,
  LIMITBUY_WEEKLIMIT = 3,
  LIMITBUY_MONTHLIMIT = 4,
  LIMITBUY_DAYSCDLIMIT = 5,
  LIMITBUY_CREATEROLE = 6,
};

/// Whether goods are on sale. Nothing uses it.
enum GoodsState : int32_t {
  GOODS_STATE_OFFSHELF = 0,
  GOODS_STATE_ONSHELF = 1,
};

/// The two offers of the secret shop.
enum SecretShopLevel : int32_t {
  SSL_Normal = 0,
  SSL_Rare = 1,
};

/// The states of the secret shop. Nothing uses them.
enum SecretShopStatus : int32_t {
  SSS_NONE = 0,
  SSS_IN_SALE = 1,
  SSS_SOLD_OUT = 2,
};

}  // namespace vextor
