#include "game/tower/TowerTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<InfiniteTowerDataSet>;

}  // namespace vextor
