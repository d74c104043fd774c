// The request for a page of a rank list.
#pragma once

#include "framework/network/Send.h"
#include "game/rank/RankMessages.h"

namespace vextor {

/// Places count from 1, both ends included. `type` is a RANK_LIST_TYPE.
inline void SendMsgAskRankList(int64_t self, int first, int last, bool withOwnRank, int type) {
  Send(GameMessage_CGRequireRank{
      .playerguid = self, .start = first, .end = last, .ranktype = type, .needselfrank = withOwnRank});
}

}  // namespace vextor
