#include "game/battle/BuffTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<BuffDataSet>;
template struct TableLoader<BuffFusionDataSet>;
template struct TableLoader<WeatherDataSet>;

}  // namespace vextor
