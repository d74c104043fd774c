// The shops, the exchange of currencies, and the secret shop that turns up now and then.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/shop/ShopEnums.h"

namespace vextor {

/// Goods and how many of them the player has bought.
struct shopItem {
  Required<1, int32_t> id;             // a CommonShopItem or RandomShopItem row
  Optional<2, int32_t> buycount;       // in the current limit period
  Optional<3, int32_t> goods_version;  // to be sent back with a purchase
  Undeclared undeclared;
};

/// Asks for a shop's goods, or pays for new ones.
struct GameMessage_CGShopInfo {
  static constexpr GameMessageDefine messageId{1061};
  static constexpr auto spendsIf = [](const auto& asked) { return asked.refresh == SHOPREFRESH_TYPE_YES; };
  Required<1, int32_t> id;       // a ShopData row
  Required<2, int32_t> refresh;  // ShopRefreshType
  Undeclared undeclared;
};

/// The goods of the shop, which becomes the current one.
struct GameMessage_GCShopInfoRET {
  static constexpr GameMessageDefine messageId{1062};
  Required<1, int32_t> result;
  Optional<2, int32_t> id;
  Repeated<3, shopItem> shopItems;
  Optional<4, int64_t> refreshtime;      // when they change by themselves
  Optional<5, int32_t> refreshMaterial;  // the item just paid for a refresh
  Optional<6, int32_t> refreshNum;       // how much of it
  Optional<7, int32_t> manual_refresh;   // refreshes so far, which set the next price
  Undeclared undeclared;
};

/// Buys goods.
struct GameMessage_CGShopBuy {
  static constexpr GameMessageDefine messageId{1063};
  static constexpr bool spends = true;
  Required<1, int32_t> id;  // the shop
  Required<2, int32_t> shopitemid;
  Required<3, int32_t> num;
  Optional<4, int32_t> goods_version;
  Optional<5, int32_t> money_index;  // 0 pays the first price, 1 the second
  Undeclared undeclared;
};

/// The purchase.
struct GameMessage_GCShopBuyRET {
  static constexpr GameMessageDefine messageId{1064};
  Required<1, int32_t> result;  // after 4602 the goods are fetched again
  Optional<2, int32_t> id;
  Optional<3, shopItem> shopitemid;  // the goods afterwards
  Optional<4, int32_t> num;
  Optional<5, rewardsdata> rewards;
  Optional<6, int32_t> moneytype;  // the item paid
  Optional<7, int32_t> moneynum;
  Undeclared undeclared;
};

/// Never sent: a refresh is a CGShopInfo.
struct GameMessage_CGShopRefresh {
  static constexpr GameMessageDefine messageId{1065};
  static constexpr bool spends = true;
  Optional<1, int32_t> id;
  Undeclared undeclared;
};

/// Would answer that. Nobody listens.
struct GameMessage_GCShopRefreshRET {
  static constexpr GameMessageDefine messageId{1066};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// The secret shop's offer.
struct SecretShopData {
  Optional<1, int32_t> level;  // SecretShopLevel
  Optional<2, int64_t> expirytime;
  Repeated<3, itemInfo> normalgoods;
  Repeated<4, itemInfo> raregoods;  // added by a rare offer
  Optional<5, int32_t> view;        // not 0 once the player has seen its pop-up
  Optional<6, int32_t> price_n;     // of the normal purchase, in item 13000000
  Optional<7, int32_t> price_r;     // of the rare one, in item 14000000
  Undeclared undeclared;
};

/// Asks for the secret shop.
struct GameMessage_CGSecretShopInfo {
  static constexpr GameMessageDefine messageId{1883};
  Optional<1, int32_t> viewtag;  // 1: the player has seen its pop-up
  Undeclared undeclared;
};

/// The offer is the first entry; without one nothing has changed.
struct GameMessage_GCSecretShopInfoRET {
  static constexpr GameMessageDefine messageId{1884};
  Optional<1, int32_t> result;
  Repeated<2, SecretShopData> shopdata;
  Undeclared undeclared;
};

/// Buys the offer.
struct GameMessage_CGSecretShopBuy {
  static constexpr GameMessageDefine messageId{1885};
  static constexpr bool spends = true;
  Required<1, int32_t> level;  // SecretShopLevel
  Undeclared undeclared;
};

/// The goods; the secret shop is gone with them.
struct GameMessage_GCSecretShopBuyRet {
  static constexpr GameMessageDefine messageId{1886};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

// Gift packs

/// A gift pack as it is offered to this player. Its times are texts in the server's zone, empty for none.
struct GiftPackData {
  Optional<1, int32_t> id;  // a row of the gift-pack table
  Optional<2, int32_t> GiftPackID;
  Optional<3, std::string> OnSellTime;
  Optional<4, std::string> OffSellTime;
  Optional<5, int32_t> Priority;      // lower first
  Optional<6, int32_t> limitBuyType;  // LimitBuyType
  Optional<7, int32_t> limitBuyNum;
  Optional<8, int32_t> Price;  // 0 for a free pack
  Optional<9, int32_t> CurrencyType;
  Optional<10, int32_t> content;
  Optional<11, int32_t> FinishHide;  // 1: not listed once it is sold out
  Optional<12, int32_t> OnSell;
  Optional<13, int32_t> buyNum;           // bought, of limitBuyNum
  Optional<14, std::string> displayTime;  // listed from then on, ahead of its sale
  Repeated<15, int32_t> weekday;          // on sale on these: 1 Monday to 7 Sunday
  Optional<16, int32_t> remaindays;       // that a bought pack of several days still runs
  Undeclared undeclared;
};

/// Asks for the gift packs.
struct GameMessage_CGGiftShopInfo {
  static constexpr GameMessageDefine messageId{1405};
  Undeclared undeclared;
};

/// All gift packs on offer.
struct GameMessage_GCGiftShopInfoRET {
  static constexpr GameMessageDefine messageId{1406};
  Optional<1, int32_t> result;
  Repeated<2, GiftPackData> giftInfo;
  Undeclared undeclared;
};

/// Buys gift packs with a currency of the game, or claims a free one.
struct GameMessage_CGGiftPackShopBuy {
  static constexpr GameMessageDefine messageId{1409};
  static constexpr bool spends = true;
  Optional<1, int32_t> goodsid;
  Optional<2, int32_t> goodsnum;
  Undeclared undeclared;
};

/// What the packs held.
struct GameMessage_GCGiftPackShopBuyRet {
  static constexpr GameMessageDefine messageId{1410};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Would ask for a gift pack paid with real money. The client never sends it.
struct GameMessage_CGRMBGiftGet {
  static constexpr GameMessageDefine messageId{1407};
  Optional<1, int64_t> game_order;
  Undeclared undeclared;
};

/// Would deliver it. Nobody listens.
struct GameMessage_GCRMBGiftGetRet {
  static constexpr GameMessageDefine messageId{1408};
  Optional<1, int32_t> result;
  Optional<2, int64_t> game_order;
  Optional<3, rewardsdata> rewards;
  Optional<4, int32_t> status;
  Optional<9, int32_t> buycount;
  Optional<10, double> amount;
  Optional<11, int32_t> giftid;
  Optional<12, int32_t> buyNum;
  Undeclared undeclared;
};

MessageFamily ShopMessages();

}  // namespace vextor
