#include "game/arena/ArenaTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<PVCClassDataSet>;
template struct TableLoader<PVCTrainDataSet>;

}  // namespace vextor
