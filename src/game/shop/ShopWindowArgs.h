// What the shop page is opened with.
#pragma once

namespace vextor {

struct ShopWindowArgs {
  static constexpr int noGoods = -1;

  int shopId = 0;
  int goodsId = noGoods;  ///< chosen from the start
};

}  // namespace vextor
