#include "game/rank/RankMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily RankMessages() {
  return Family<RANK_LIST_TYPE, GameMessage_CGRequireRank, RankData, RankInfo, GameMessage_GCRequireRankRET,
                RankDataList>();
}

}  // namespace vextor
