#include "game/rank/RankMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily RankMessages() {
  return Family<RANK_LIST_TYPE, RankData, RankDataList, RankInfo, GameMessage_CGRequireRank,
                GameMessage_GCRequireRankRET>();
}

}  // namespace vextor
