// The way to where an item can be bought.
#pragma once

#include "game/shop/ShopWindowArgs.h"

namespace vextor {

/// Opens the quick purchase or the shop, as the row of the item or of its type says; without one, nothing.
void GotoBuyEntrance(int itemId, int goodsId = ShopWindowArgs::noGoods);

}  // namespace vextor
