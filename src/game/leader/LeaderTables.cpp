#include "game/leader/LeaderTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<LeaderMainDataSet>;

}  // namespace vextor
