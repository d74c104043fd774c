// What the ranking lists' events and window are given.
#pragma once

#include "game/rank/RankMessages.h"

namespace vextor {

/// Opens a ranking list.
struct RankWindArgs {
  int rankType = 0;
};

/// Of OnAskRankList: a page of the list, and where the player stands.
struct RankListArgs {
  int rankType = 0;
  int rankScore = 0;
  int selfRank = 0;  ///< 0: not ranked
  int selfDuan = 0;  ///< the tier's id
  std::vector<RankInfo> list;
};

}  // namespace vextor
