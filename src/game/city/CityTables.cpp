#include "game/city/CityTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<MainCityMoveDataSet>;

}  // namespace vextor
