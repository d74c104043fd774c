// Which pools are open, which are new, and what a draw costs.
#pragma once

#include "game/gacha/GachaEnums.h"

namespace vextor {

struct GachaPoolManager;

/// Whether the pool is open now: by its dates and weekdays, by an item of the player, or by both.
bool CheckGachaEnable(const GachaPoolManager& pool);

/// So many of an item; the other item counts as the same.
struct DrawPrice {
  bool Affordable() const;

  int item = 0, otherItem = 0, count = 0;
};
DrawPrice PriceOfDraw(const GachaPoolManager& pool, GachaOpt option);

bool GachaIsEnough(int poolId);         ///< it is open, and the player can pay for a draw
bool GachaNewActivityOpen(int poolId);  ///< it has opened since the player last looked at it

}  // namespace vextor
