#include "game/story/InstanceTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<ChallengeInstanceDataSet>;
template struct TableLoader<SearchGodsDataSet>;

}  // namespace vextor
