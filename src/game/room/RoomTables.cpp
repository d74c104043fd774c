#include "game/room/RoomTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<TeamDataSet>;

}  // namespace vextor
