// What is asked of the bag before something is spent.
#pragma once

#include <cstdint>

namespace vextor {

/// Whether the player has so many. If not, the item's row says what follows: a toast, the way to buy it, or both.
bool CheckMaterialIsFull(int itemId, int64_t count);

}  // namespace vextor
