#include "game/rank/RankTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<RankListRewardDataSet> = Offer<&RankListRewardDataSet::GetRankReward>;
template struct TableLoader<RankListRewardDataSet>;

}  // namespace vextor
