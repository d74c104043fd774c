#include "game/arena/RobotTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template struct TableLoader<RobotDataSet>;
template struct TableLoader<RobotInfoDataSet>;
template struct TableLoader<PVCRobotDataSet>;

}  // namespace vextor
