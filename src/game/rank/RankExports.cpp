#include "game/rank/RankExports.h"

#include "game/player/MirrorExports.h"
#include "game/rank/RankEvents.h"
#include "game/rank/RankRequests.h"

namespace vextor {

void ExportRank(Client& client) {
  client.exports->Records<RankListArgs, RankWindArgs>();
  ExportOnMirror<SendMsgAskRankList>(client);
}

}  // namespace vextor
