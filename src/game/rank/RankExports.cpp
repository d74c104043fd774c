#include "game/rank/RankExports.h"

#include "framework/tables/ScriptDictionary.h"
#include "game/player/MirrorExports.h"
#include "game/rank/RankEvents.h"
#include "game/rank/RankRequests.h"
#include "game/rank/RankTables.h"

namespace vextor {
namespace {

/// A band of places, and the mail that rewards them.
struct RewardRange {
  int min, max, reward;
};

std::map<int, std::vector<RewardRange>> BandsByRankType(const RankListRewardDataSet& set) {
  std::map<int, std::vector<RewardRange>> bands;
  for (const auto& row : set.RankListRewardList)
    bands[row.ranktype].push_back({row.rankdownlimit, row.rankuplimit, row.rewardmail});
  return bands;
}

}  // namespace

void ExportRank(Client& client) {
  ExportDictionary<RankListRewardDataSet>(client, "RankListRewardDic", BandsByRankType);
  client.exports->Records<RankListArgs, RankWindArgs>();
  ExportOnMirror<SendMsgAskRankList>(client);
}

}  // namespace vextor
