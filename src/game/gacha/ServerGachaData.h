// How near the pools are to their "baodi", the result that a pool guarantees after so many draws.
#pragma once

#include "game/gacha/GachaMessages.h"

namespace vextor {

class ServerGachaData {
 public:
  /// The reply also has the day's number of draws, which goes into the player's record.
  void InitGachaBaodiFormServer(const GameMessage_GCRequestGachaInfoRET& reply);

  /// The number of the next draw towards it; 0 when it is due, -1 for a pool that has none.
  int GachaBaodiCount(int poolId) const;

  /// Whether the pool has yet to give it.
  bool IsNotGachaBaodi(int poolId) const;

  std::vector<GachaBaodiInfo> gachaBaodi;
};

}  // namespace vextor
