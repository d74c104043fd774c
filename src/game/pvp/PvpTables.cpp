#include "game/pvp/PvpTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<PVPDataSet>;

}  // namespace vextor
