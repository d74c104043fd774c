// Being short of an item: what the player is told, and the way to where it can be bought.
#pragma once

#include <cstdint>

#include "game/shop/ShopWindowArgs.h"

namespace vextor {

/// Whether the player has so many. If not, the item's row says what follows: a toast, the way to buy it, or both.
bool CheckMaterialIsFull(int itemId, int64_t count);

/// Opens the quick purchase or the shop, as the row of the item or of its type says; without one, nothing.
void GotoBuyEntrance(int itemId, int goodsId = ShopWindowArgs::noGoods);

/// Whether that way leads to the shop's page.
bool IsSoldInShop(int itemId);

/// A banner which says that the item is short.
void ShowMaterialNotEnough(int itemId);

struct WarningGoToShopWindowArg {
  int itemID = 0;
};
void ShowQuickGoToShopWarning(int itemId);

}  // namespace vextor
