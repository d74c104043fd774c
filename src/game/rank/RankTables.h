// The rewards of the ranking lists.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// For the places from `rankdownlimit` to `rankuplimit`, both included.
struct RankListRewardTableData {
  int id = 0;
  int ranktype = 0;
  int rankdownlimit = 0;
  int rankuplimit = 0;
  int rewardmail = 0;  ///< a MailTableData
};

struct RankListRewardDataSet {
  static constexpr TableName table{"RankListRewardData", "rankListRewardDataSet"};

  /// The mail of the first band that holds the place; -1 when none does.
  int GetRankReward(int ranktype, int rank) const {
    for (const auto* band : byRankType.Find(ranktype)) {
      if (band->rankdownlimit <= rank && rank <= band->rankuplimit) return band->rewardmail;
    }
    return -1;
  }

  void OnLoadFinished() { byRankType.EnterAll(RankListRewardList, &RankListRewardTableData::ranktype); }

  std::vector<RankListRewardTableData> RankListRewardList;

  RowGroups<RankListRewardTableData> byRankType;
};

}  // namespace vextor
