// What rank lists add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/rank/RankMessages.h"
#include "game/rank/RankTables.h"

namespace vextor {

void AddRank(Client& client) {
  client.Table<RankListRewardDataSet>();

  client.Messages(RankMessages());
}

}  // namespace vextor
