// What goods and gift packs have in common: a limit on how many one player may buy, and moments written as texts.
#pragma once

#include "engine/Capped.h"
#include "framework/time/TimeDataTool.h"
#include "game/shop/ShopEnums.h"

namespace vextor {

struct PurchaseLimit {
  bool SoldOut() const { return type != LIMITBUY_NOLIMIT && bought >= most; }

  /// -1 where there is no limit.
  int Left() const {
    if (type == LIMITBUY_NOLIMIT) return -1;
    return CappedInt(std::max<int64_t>(int64_t{most} - bought, 0));
  }

  int type = LIMITBUY_NOLIMIT;
  int most = 0;
  int bought = 0;
};

/// Whether a count-down to that moment would still show something. Never for an empty text.
inline bool CountsDownTo(std::string_view moment) {
  return !moment.empty() &&
         TimeDataTool::TransfromStr(moment) - TimeDataTool::GetCurrentTime() >= std::chrono::seconds(1);
}

/// That count-down, or an empty text.
inline std::string TimeLeftTo(std::string_view moment) {
  return CountsDownTo(moment) ? TimeDataTool::RemainTime(TimeDataTool::TransfromStr(moment), true) : "";
}

}  // namespace vextor
