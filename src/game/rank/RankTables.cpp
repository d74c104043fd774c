#include "game/rank/RankTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<RankListRewardDataSet>;

}  // namespace vextor
