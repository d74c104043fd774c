#include "game/battle/BuffTables.h"

#include "framework/tables/LoadedTable.h"
#include "framework/tables/ScriptTables.h"

namespace vextor {

void WeatherTableData::Complete() { LetScriptMend(*this); }

template struct TableLoader<BuffDataSet>;
template struct TableLoader<BuffFusionDataSet>;
template struct TableLoader<WeatherDataSet>;

}  // namespace vextor
